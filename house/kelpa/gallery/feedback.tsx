import {
  Api,
  XAlert,
  XBadge,
  XBar,
  XBox,
  XButton,
  XEmptyState,
  XModal,
  XOptionRadioButton,
  XSearchInput,
  XSkeleton,
  XTag,
  XTagState,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';

const COLORS = [
  'black',
  'gray',
  'green',
  'green-check',
  'orange',
  'pink',
  'purple',
  'red',
  'red-refuse',
  'sky-blue',
  'yellow',
  'turquoise',
  'white',
] as const;
const STATES = {
  error: 'Expira hoje',
  success: 'Novo',
  warning: 'Curva A',
  info: 'Ponta de gôndola',
  'info-orange': 'Em trânsito',
  'info-pink': 'Oferta',
  neutral: 'eCommerce',
} as const;
const EMPTY = {
  'up-to-date': 'Você está em dia',
  'not-found': 'Nenhum produto encontrado',
  'no-permission': 'Você não tem acesso a esta tela',
  warning: 'Não foi possível carregar',
  'enable-notification': 'Ative as notificações',
  'all-in-order': 'Você tem tudo em ordem',
} as const;
const REASONS = [
  'Preço divergente da etiqueta',
  'Produto mal posicionado',
  'Embalagem danificada',
  'Outro motivo',
];
const SUPPLIERS = Array.from({ length: 40 }, (_, i) => `Laticínios Serra Azul ${i + 1}`);

/** The kit's tags, notices, dialogs and empty states on `/gallery`. */
export default function Feedback() {
  return (
    <>
      <h2>XTag</h2>
      <XBox orientation="horizontal" gap="s" wrap>
        {COLORS.map((color) => (
          <XTag key={color} text={color} color={color} />
        ))}
        <XTag text="Pequena" size="s" color="green" />
        <XTag text="Com ícone" icon="calendar-outline" color="sky-blue" />
        <XTag text="Grande" size="l" color="orange" />
      </XBox>
      <Chips />

      <h2>XTagState</h2>
      {(['solid', undefined] as const).map((type) => (
        <XBox key={type ?? 'plain'} orientation="horizontal" gap="s" wrap>
          {Object.entries(STATES).map(([state, text]) => (
            <XTagState key={state} text={text} state={state as keyof typeof STATES} type={type} />
          ))}
        </XBox>
      ))}

      <h2>XBadge, XBar</h2>
      <XBox orientation="horizontal" gap="s">
        <XBadge count={4} />
        <XBadge count={11} />
        <XBadge count={1235} />
        <XBadge count={0} size="s" />
        <XBadge count={23} size="s" />
      </XBox>
      <XBar progress={62.5} />
      <XBar progress={0} />
      <XBar progress={133.4} color="error" />

      <h2>XAlert</h2>
      <XAlert type="warning" title="Sem conexão" icon="alert-outline">
        2 respostas salvas no aparelho. Serão enviadas quando a rede voltar.
      </XAlert>
      <XAlert type="info" title="O preço ERP é diferente do preço PDV." />
      <XAlert type="success">Todos os itens foram enviados.</XAlert>
      <XAlert type="error" title="Falha ao enviar">
        <XText>A contagem continua no aparelho.</XText>
        <XButton text="Baixar Tutorial" type="default" size="s" icon="download-cloud-outline" />
      </XAlert>
      <XAlert type="info" icon={false}>
        Sem ícone
      </XAlert>

      <h2>XSkeleton</h2>
      <XBox orientation="horizontal" gap="m">
        <XSkeleton type="image" size="m" />
        <XBox gap="s" style={{ flex: 1 }}>
          <XSkeleton type="tag" />
          <XSkeleton type="text" width="l" />
          <XSkeleton type="text" size="xs" width="m" />
        </XBox>
        <XSkeleton type="icon" />
      </XBox>

      <h2>XModal</h2>
      <Dialogs />

      <h2>Api</h2>
      <Notices />

      <h2>XEmptyState</h2>
      {Object.entries(EMPTY).map(([type, title]) => (
        <XEmptyState
          key={type}
          type={type as keyof typeof EMPTY}
          title={title}
          subtitle="Nenhum agendamento no período escolhido."
        />
      ))}
      <XEmptyState type="warning" />
    </>
  );
}

function Chips() {
  const [stores, setStores] = useState(['15 · Atalaia', '208 · Jardins']);
  return (
    <XBox orientation="horizontal" gap="s" wrap>
      {stores.map((store) => (
        <XTag
          key={store}
          text={store}
          onClose={() => setStores(stores.filter((other) => other !== store))}
        />
      ))}
    </XBox>
  );
}

/**
 * "Respostas" lists the keys of the tapped actions, for the browser tests. Some keys are odd, as they are in the app:
 * one has a comma, and one is empty.
 */
function Dialogs() {
  const [open, setOpen] = useState('');
  /** The question is open above the dialog of reasons. */
  const [isAsking, setAsking] = useState(false);
  const [reason, setReason] = useState(REASONS[0]);
  const [search, setSearch] = useState('');
  const [answers, setAnswers] = useState<string[]>([]);
  const close = () => setOpen('');
  const answer = (key: string) => setAnswers([...answers, key]);
  return (
    <>
      <output aria-label="Respostas">{answers.join(', ')}</output>
      {['Motivo', 'Pergunta', 'Fornecedor', 'Sessão'].map((name) => (
        <XButton key={name} text={name} type="tonal" onClick={() => setOpen(name)} />
      ))}
      <XModal
        visible={open === 'Motivo'}
        title="Qual é o motivo?"
        subtitle="O produto está na gôndola, mas não vendeu."
        actions={[
          { key: 'confirm', text: 'Confirmar', type: 'solid' },
          { key: 'other', text: 'Perguntar', type: 'clear' },
        ]}
        onActionClick={(key) => (key === 'other' ? setAsking(true) : answer(key))}
        onClose={close}
      >
        <XBox gap="m">
          {REASONS.map((label) => (
            <XOptionRadioButton
              key={label}
              label={label}
              selected={label === reason}
              onChange={() => setReason(label)}
            />
          ))}
        </XBox>
      </XModal>
      <XModal
        visible={open === 'Pergunta' || isAsking}
        size="xs"
        icon="alert-circle-outline"
        title="Deseja finalizar esse alerta?"
        actions={[
          { key: 'no,continue', text: 'Finalizar', type: 'solid' },
          { key: '', text: 'Voltar', type: 'outline' },
        ]}
        onActionClick={answer}
        onClose={() => (isAsking ? setAsking(false) : close())}
      >
        <XText color="dim">Ao confirmar será criado um alerta para reabastecer a gôndola.</XText>
      </XModal>
      <XModal
        visible={open === 'Fornecedor'}
        size="l"
        title="Fornecedor"
        header={
          <XSearchInput
            value={search}
            placeholder="Pesquisar"
            onChange={(event) => setSearch(event.target.value)}
          />
        }
        footer={<XButton text="Aplicar" size="xl" onClick={close} />}
        onClose={close}
      >
        <XBox gap="m">
          {SUPPLIERS.filter((name) => name.includes(search)).map((name) => (
            <XOptionRadioButton key={name} label={name} selected={false} onChange={close} />
          ))}
        </XBox>
      </XModal>
      <XModal
        visible={open === 'Sessão'}
        closable={false}
        title="Sua sessão expirou!"
        subtitle="Para voltar a acessar efetue o login novamente"
        actions={[{ key: 'continue', text: 'Continuar', type: 'solid' }]}
        onActionClick={close}
        // Never called, since the dialog isn't closable: the browser tests would find it among the answers.
        onClose={() => answer('fechou')}
      >
        <XEmptyState type="warning" />
      </XModal>
    </>
  );
}

function Notices() {
  const { snackbar, loading } = Api;
  const wait = () => {
    loading.show({ text: 'Removendo...' });
    setTimeout(() => loading.show({ text: 'Quase lá...' }), 1000);
    setTimeout(loading.hide, 2000);
  };
  const notices = {
    Sucesso: () => snackbar.success({ text: 'Resposta salva com sucesso.', closable: true }),
    Erro: () => snackbar.error({ text: 'Sem conexão. A contagem continua no aparelho.' }),
    Aviso: () => snackbar.warning({ text: 'O pedido já foi aprovado.', closable: true }),
    Informação: () => snackbar.info({ text: 'Nova versão disponível.', placement: 'top' }),
    Processando: () => snackbar.loading({ text: 'Processando...' }),
    Aguardar: wait,
  };
  return (
    <XBox orientation="horizontal" gap="s" wrap>
      {Object.entries(notices).map(([name, open]) => (
        <XButton key={name} text={name} type="tonal" size="s" onClick={open} />
      ))}
    </XBox>
  );
}
