import {
  XCalendar,
  XCardCounter,
  XCardScan,
  XCheckbox,
  XCounter,
  XDatepicker,
  XDatepickerInput,
  XFormItem,
  XGroupCheckBox,
  XImageUploader,
  XNumberInput,
  XOptionRadioButton,
  XSearchInput,
  XSelect,
  XSelectMultiple,
  XSwitch,
  XTextArea,
  XTextField,
  XTextInput,
} from '@team_tovi/kelpa';
import { type CSSProperties, type ReactNode, useState } from 'react';

const REASONS = [
  { label: 'Preço da concorrência', value: 'concorrencia' },
  { label: 'Preço divergente da etiqueta', value: 'etiqueta' },
  { label: 'Produto próximo do vencimento', value: 'vencimento' },
  { label: 'Outro motivo', value: 'outro' },
];
const STATES = [
  { label: 'Qualquer', value: '' },
  { label: 'Bahia', value: 'BA' },
  { label: 'Sergipe', value: 'SE' },
];
const PLACES = [
  { label: 'Etiqueta da gôndola', value: 'gondola' },
  { label: 'Encarte da semana', value: 'encarte' },
  { label: 'Aplicativo', value: 'app' },
];
const SHELF_PHOTO =
  'data:image/svg+xml,%3Csvg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"%3E%3Cpath fill="%23cfe0cb" d="M0 0h9v9H0z"/%3E%3Cpath fill="%238fae93" d="M0 9 9 2v7z"/%3E%3C/svg%3E';

const column: CSSProperties = { display: 'flex', flexDirection: 'column', gap: 16 };
const row: CSSProperties = { display: 'flex', alignItems: 'center', gap: 12 };

/** The kit's fields and controls on `/gallery`. */
export default function InputsGallery() {
  return (
    <div style={{ ...column, gap: 32 }}>
      <TextFields />
      <CodeFields />
      <Choices />
      <Marks />
      <Dates />
      <Counters />
      <Photos />
    </div>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section style={column} aria-label={title}>
      <h2>{title}</h2>
      {children}
    </section>
  );
}

function TextFields() {
  const [price, setPrice] = useState('');
  const [reading, setReading] = useState('1234');
  const [competitor, setCompetitor] = useState('Mercado Bom Preço');
  const [comment, setComment] = useState('');
  const [search, setSearch] = useState('');
  const cents = /^(\d{0,5})(?:[.,](\d{0,2}))?$/;
  return (
    <Section title="Textos">
      <XSearchInput
        placeholder="Buscar por pedido ou fornecedor"
        value={search}
        onChange={(event) => setSearch(event.target.value)}
      />
      <XTextField
        label="Preço sugerido"
        placeholder="R$ "
        type="currency"
        required
        maxNumber={999999}
        value={price}
        onChange={({ target }) => {
          const [match, whole, decimals] = cents.exec(target.value) ?? [];
          if (match !== undefined) setPrice(decimals ? `${whole}.${decimals}` : (whole ?? ''));
        }}
      />
      <XTextField label="Margem nova" type="currency" disabled value="20.00%" />
      <XTextField
        label="Leitura do hidrômetro"
        inputMode="numeric"
        placeholder="Digite os dígitos"
        value={reading}
        onChange={({ target }) => /^\d{0,7}$/.test(target.value) && setReading(target.value)}
      />
      <XTextInput
        label="Quantidade na gôndola"
        inputMode="numeric"
        value="0"
        error="Informe uma quantidade maior que zero."
        onChange={() => undefined}
      />
      <XTextInput
        label="Concorrente"
        icon="store-outline"
        placeholder="Digite"
        value={competitor}
        onChange={(event) => setCompetitor(event.target.value)}
        button={
          competitor
            ? { icon: 'trash-outline', label: 'Limpar', onClick: () => setCompetitor('') }
            : undefined
        }
      />
      <XTextField label="Código interno" placeholder="Sem valor do chamador" maxLength={8} />
      <XTextArea
        label="Comentário (opcional)"
        placeholder="Escrever comentário"
        caption="Mínimo de 5 caracteres"
        maxLength={400}
        showCount
        value={comment}
        onChange={(event) => setComment(event.target.value)}
      />
      <XTextArea label="Observações" disabled value="Registro trocado em 12/12." />
    </Section>
  );
}

function CodeFields() {
  const [code, setCode] = useState('7891000100103');
  const [order, setOrder] = useState('');
  const [found, setFound] = useState('');
  const scan = () => setCode('7896004400020');
  return (
    <Section title="Códigos">
      <XNumberInput
        placeholder="Código da etiqueta"
        value={code}
        onChange={(event) => setCode(event.target.value)}
        onScan={scan}
      />
      <XCardScan
        size="s"
        inputMode="numeric"
        placeholder="Digite o código..."
        value={code}
        onChange={(text) => setCode(text.replace(/\D/g, ''))}
        onScan={scan}
        onSubmit={() => setFound(code)}
      />
      <XCardScan placeholder="Número do pedido" value={order} onChange={setOrder} />
      <XCardScan placeholder="Número da nota fiscal" value="" onChange={setOrder} disabled />
      {found && <output>Pesquisado: {found}</output>}
    </Section>
  );
}

function Choices() {
  const [reason, setReason] = useState<string | undefined>('concorrencia');
  const [state, setState] = useState('');
  const [places, setPlaces] = useState(['gondola', 'encarte']);
  const [radio, setRadio] = useState<string | undefined>('etiqueta');
  const [isDestinationTapped, setDestinationTapped] = useState(false);
  return (
    <Section title="Escolhas">
      <XFormItem label="Motivo" required>
        <XSelect
          title="Selecione o motivo"
          confirmText="Continuar"
          options={REASONS}
          value={reason}
          onChange={(option) => setReason(option?.value)}
        />
      </XFormItem>
      <XFormItem label="Destino" error={isDestinationTapped ? undefined : 'Informe o destino.'}>
        <XSelect options={[]} onClick={() => setDestinationTapped(true)} />
      </XFormItem>
      <XSelect
        icon="location-outline"
        border="solid"
        modalTitle="Estado"
        modalSubtitle="Mostra só as lojas do estado."
        options={STATES}
        defaultValue={state}
        onChange={(option) => setState(option?.value ?? '')}
      />
      <XSelect placeholder="Não necessário" options={[]} disabled />
      <XFormItem label="Qual preço está errado?">
        <XSelectMultiple
          options={PLACES}
          value={places}
          onChange={(chosen) => setPlaces(chosen.map((option) => option.value))}
        />
      </XFormItem>
      <div style={{ ...column, gap: 12 }}>
        {REASONS.slice(1).map(({ label, value }) => (
          <XOptionRadioButton
            key={value}
            label={label}
            selected={radio === value}
            onChange={() => setRadio(radio === value ? undefined : value)}
          />
        ))}
      </div>
      <XGroupCheckBox label="Solicitar" options={PLACES} value={places} onChange={setPlaces} />
    </Section>
  );
}

function Marks() {
  const [selected, setSelected] = useState<string[]>(['450012387']);
  const [again, setAgain] = useState(true);
  const toggle = (order: string) =>
    setSelected((all) =>
      all.includes(order) ? all.filter((one) => one !== order) : [...all, order],
    );
  return (
    <Section title="Marcas">
      {/* The checkbox keeps its tap to itself, so that the row around it doesn't undo the change. */}
      {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for a card that is tapped as well */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: the checkbox takes the keys */}
      <div style={row} onClick={() => toggle('450012387')}>
        <XCheckbox
          checked={selected.includes('450012387')}
          onChange={() => toggle('450012387')}
          label="Selecionar pedido 450012387"
        />
        Pedido · 450012387
      </div>
      <button
        type="button"
        style={{ ...row, minHeight: 44, padding: 0, border: 0, background: 'none' }}
        onClick={() => toggle('450012391')}
      >
        <XCheckbox checked={selected.includes('450012391')} label="Pedido marcado" />
        Pedido · 450012391
      </button>
      <div style={row}>
        <XCheckbox onChange={() => undefined} label="Selecionar item" /> Guarda a própria marca
      </div>
      <div style={{ ...row, justifyContent: 'space-between' }}>
        <strong>Repetir contagem</strong>
        <XSwitch value={again} onChange={setAgain} label="Repetir contagem" />
      </div>
      <div style={{ ...row, justifyContent: 'space-between' }}>
        <strong>Vendas acumuladas</strong>
        <XSwitch onChange={() => undefined} label="Vendas acumuladas" />
      </div>
    </Section>
  );
}

function Dates() {
  const [expiry, setExpiry] = useState<Date | undefined>(new Date(2026, 11, 20));
  const [period, setPeriod] = useState<Date[] | undefined>();
  const [range, setRange] = useState([new Date(2026, 11, 14), new Date(2026, 11, 18)]);
  const [day, setDay] = useState<Date>();
  return (
    <Section title="Datas">
      <XFormItem label="Data de validade">
        <XDatepickerInput
          type="single"
          format="dd/mm/yyyy"
          title="Data de Validade"
          subtitle="Selecione a data de validade do produto"
          confirmText="Confirmar"
          value={expiry}
          onChange={setExpiry}
        />
      </XFormItem>
      <XDatepickerInput
        type="range"
        title="Selecione intervalo de datas"
        placeholder="dd/mm/aaaa - dd/mm/aaaa"
        required
        value={period}
        onChange={setPeriod}
      />
      <XCalendar title="Selecione a data" size="s" value={day} onChange={setDay} />
      <XDatepicker type="range" value={range} onChange={setRange} />
      <XDatepicker
        type="single"
        value="2026-12-21"
        onChange={setDay}
        isDisabled={(one) => one < new Date(2026, 11, 10)}
      />
    </Section>
  );
}

function Counters() {
  const [amount, setAmount] = useState(12);
  const [weight, setWeight] = useState(2.5);
  const [labels, setLabels] = useState<number>();
  return (
    <Section title="Contagens">
      <XCardCounter title="Quantidade etiqueta" count={amount} onChange={setAmount} max={20} />
      <XCardCounter
        title="Quantidade (KG)"
        subtitle="Estoque 30 kg"
        count={weight}
        onChange={(count) => /^\d{1,5}(\.\d{1,3})?$/.test(String(count)) && setWeight(count)}
        editable
        showTrash
        max={99999}
      />
      <div style={{ ...row, justifyContent: 'space-between' }}>
        <strong>Etiquetas</strong>
        <XCounter
          initialValue={0}
          value={labels}
          onChange={setLabels}
          max={999}
          label="Etiquetas"
        />
      </div>
    </Section>
  );
}

function Photos() {
  const photo = {
    name: 'Foto',
    status: 'completed',
    removable: true,
    urlImg: SHELF_PHOTO,
  } as const;
  const [files, setFiles] = useState([photo]);
  return (
    <Section title="Fotos">
      <XImageUploader
        title="Carregue uma foto (opcional)"
        maxFiles={1}
        files={files}
        cameraText="Tirar foto"
        onCamera={() => setFiles([photo])}
        libraryText="Selecione"
        onRemove={() => setFiles([])}
      />
      <XImageUploader
        title="Foto da etiqueta"
        maxFiles={1}
        files={[{ ...photo, status: 'uploading', removable: false }]}
        disabled
        onRemove={() => undefined}
      />
    </Section>
  );
}
