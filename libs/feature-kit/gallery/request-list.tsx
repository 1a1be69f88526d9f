import type { ITask } from '@mobile/ondra-br-common-components';
import { XFloatButton, XHeader, XPage } from '@team_tovi/kelpa';
import { type CSSProperties, useCallback } from 'react';
import { MemoryRouter, Route, Routes, useNavigate } from 'react-router-dom';
import { RequestListPage, type RequestRules, useRequests } from '../src';

const NAMES = ['Zebra de Pelúcia', 'arroz', 'Água', 'Arroz Integral'];

const REQUESTS = Array.from({ length: 10_000 }, (_, index) => ({
  _id: String(index),
  product_name: NAMES[index] ?? `Produto ${index}`,
  state: index % 3 === 2 ? 'COMPLETED' : 'PENDING',
})) as ITask[];

const isOpen = ({ state }: ITask) => state === 'PENDING';
/** As in the lists of tasks, small letters come after all capitals. */
const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

const RULES: RequestRules<ITask> = {
  tabs: [
    { key: 'PENDING', label: 'Pendente', has: isOpen },
    {
      key: 'FINISHED',
      label: 'Finalizado',
      has: (request) => !isOpen(request),
      note: {
        type: 'info',
        text: 'Os dados são dos últimos 10 dias.',
        emptyText: 'Exibindo dados dos últimos 10 dias.',
      },
    },
  ],
  search: { textsOf: ({ product_name }) => [product_name] },
  order: {
    options: [
      { value: 'createdDesc', label: 'Mais recente' },
      { value: 'descriptionAsc', label: 'Alfabético A-Z' },
    ],
    initial: 'createdDesc',
    sort: (requests, order) =>
      order === 'descriptionAsc'
        ? [...requests].sort((a, b) => compare(a.product_name, b.product_name))
        : requests,
  },
};

const FULL: CSSProperties = { position: 'fixed', inset: 0 };
// Without a decision about its next version the router complains in the console.
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

const find = async () => ({ list: REQUESTS, hasFailed: false });
const noMoreThanProduct = () => ({});

/** A list of ten thousand requests, with tabs, a search and two orders. */
export default function RequestList() {
  return (
    <MemoryRouter future={future}>
      <div style={FULL}>
        <Routes>
          <Route path="/" element={<List />} />
          <Route path="/detail" element={<Detail />} />
        </Routes>
      </div>
    </MemoryRouter>
  );
}

function Detail() {
  const navigate = useNavigate();
  return (
    <XPage>
      <XHeader title="Detalhe" onBack={() => navigate(-1)} />
    </XPage>
  );
}

function List() {
  const navigate = useNavigate();
  const open = useCallback(() => navigate('/detail'), [navigate]);
  return (
    <RequestListPage
      title="Preços da Concorrência"
      tags={[{ text: 'B031', type: 'text' }]}
      requests={useRequests(find)}
      rules={RULES}
      rowProps={noMoreThanProduct}
      onOpen={open}
      emptyText="Nenhum alerta encontrado"
    >
      <XFloatButton icon="scan-outline" label="Escanear código" size="l" onClick={open} />
    </RequestListPage>
  );
}
