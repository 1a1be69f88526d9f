import type { Activity, Daily, DailyType } from './daily';

/** What the user can add to an answer. What stands in capitals is required. */
type AnswerFields =
  '' | 'photo' | 'PHOTO' | 'text' | 'TEXT' | 'photo text' | 'PHOTO text' | 'PHOTO TEXT';

type Questions = Record<string, [title: string, fields: AnswerFields][]>;

const OPENING: Questions = {
  'Frente de loja': [
    ['A fachada está limpa e os letreiros estão acesos?', 'photo text'],
    ['As portas automáticas abrem e fecham sem travar?', ''],
    ['Os carrinhos e cestos estão no lugar e higienizados?', 'photo'],
    ['Os caixas têm troco e bobina?', 'text'],
    ['O piso da entrada está seco e sem obstáculos?', ''],
  ],
  Perecíveis: [
    ['Os balcões refrigerados estão na temperatura correta?', 'PHOTO text'],
    ['A exposição de frutas e verduras foi revisada?', 'photo'],
    ['Há produtos vencidos na área de vendas?', 'text'],
    ['O açougue está abastecido e com preços visíveis?', 'photo text'],
    ['A padaria tem pão quente para a abertura?', ''],
    ['As balanças estão aferidas?', 'text'],
  ],
  'Equipe e segurança': [
    ['A equipe da abertura está completa e uniformizada?', 'text'],
    ['As saídas de emergência estão livres?', 'photo'],
    ['Os extintores estão no lugar e dentro da validade?', 'PHOTO TEXT'],
    ['As câmeras estão gravando?', ''],
  ],
};

const CLOSING: Questions = {
  'Frente de loja': [
    ['Todos os caixas foram fechados e conferidos?', 'text'],
    ['O cofre está trancado?', 'PHOTO'],
    ['Os carrinhos foram recolhidos do estacionamento?', ''],
    ['As portas e os portões estão trancados?', 'photo text'],
  ],
  Perecíveis: [
    ['As ilhas de congelados estão cobertas?', 'photo'],
    ['As sobras da padaria foram registradas?', 'text'],
    ['As câmaras frias estão fechadas e na temperatura correta?', 'PHOTO text'],
    ['Os balcões foram lavados?', ''],
  ],
  'Energia e segurança': [
    ['As luzes da área de vendas estão apagadas?', ''],
    ['Os fornos e as fritadeiras estão desligados?', 'photo'],
    ['O alarme foi ativado?', 'text'],
    ['O gerador está em modo automático?', ''],
  ],
};

const CLEANING: Questions = {
  'Área de vendas': [
    ['Os corredores estão limpos e secos?', 'photo text'],
    ['As gôndolas estão sem poeira?', ''],
    ['Os vidros dos balcões estão limpos?', 'photo'],
    ['As lixeiras foram esvaziadas?', 'text'],
  ],
  Sanitários: [
    ['Há papel e sabonete nos sanitários dos clientes?', ''],
    ['A ronda de limpeza foi assinada?', 'text'],
    ['O piso está seco e sinalizado?', ''],
    ['Os ralos estão limpos?', ''],
  ],
  Depósito: [
    ['As docas estão varridas?', ''],
    ['O lixo reciclável foi separado?', 'text'],
    ['As armadilhas de pragas estão no lugar?', 'photo text'],
    ['Os paletes vazios foram empilhados?', ''],
  ],
};

const ROUND: Questions = {
  'Área externa': [
    ['A iluminação do estacionamento funciona?', 'text'],
    ['As cancelas abrem e fecham?', ''],
    ['O portão das docas está trancado?', 'photo'],
    ['Há veículos abandonados?', 'text'],
  ],
  'Área interna': [
    ['Os armários de alto valor estão trancados?', ''],
    ['Os lacres das saídas de emergência estão inteiros?', 'photo'],
    ['As antenas antifurto estão ligadas?', ''],
    ['O depósito de bebidas está trancado?', ''],
  ],
  Escritório: [
    ['O registro de visitantes está atualizado?', 'text'],
    ['O quadro de chaves está completo?', ''],
    ['O rádio de emergência está carregado?', ''],
    ['As ocorrências do dia foram registradas?', 'TEXT'],
  ],
};

const TYPES: { type: DailyType; name?: string; questions: Questions }[] = [
  { type: 'OPEN', questions: OPENING },
  { type: 'CLOSE', questions: CLOSING },
  { type: 'CUSTOM', name: 'Limpeza da loja', questions: CLEANING },
  { type: 'CUSTOM', name: 'Ronda de segurança', questions: ROUND },
];

const parseFields = (text: AnswerFields): Activity['fields'] => {
  const fields = text.split(' ').filter(Boolean);
  // An activity without fields has no list at all.
  if (!fields.length) return undefined;
  return fields.map((field) => ({
    type: field.toLowerCase() === 'photo' ? 'photo' : 'textArea',
    required: field === field.toUpperCase(),
  }));
};

const createCategories = (questions: Questions): Daily['categories'] =>
  Object.entries(questions).map(([category, items], categoryIndex) => ({
    category,
    items: items.map(([title, fields], index) => ({
      id: `${categoryIndex + 1}-${index + 1}`,
      title,
      fields: parseFields(fields),
    })),
  }));

/** What every store checks each day. */
export const checklists = TYPES.map(({ questions, ...kind }) => ({
  ...kind,
  categories: createCategories(questions),
}));
