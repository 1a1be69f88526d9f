import { type ITaskFilter, initialTaskFilter } from '@mobile/ondra-br-common-components';
import { countOptions, DEFAULT_SECTION_ORDER, getKindInfo } from '@mobile/task-kind';
import { XButton } from '@team_tovi/kelpa';
import { useState } from 'react';
import { MemoryRouter } from 'react-router-dom';
import taskCenter from '../src';

const { Filter } = taskCenter;

const options = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

/** Every group that a list may offer. */
const OFFERED = {
  sector: options('Mercearia', 'Perecíveis'),
  origin: options('Consulta Preço'),
  brand: options('Nina', 'Trigo Dourado', 'Serra Azul'),
  curve: options('Curva A', 'Curva B', 'Curva C'),
  responsible: options('Conferente', 'Prevenção'),
  status: options('Pendente', 'Finalizado'),
  priceType: options('Preço Clube'),
  ruptureType: options('Itens faltantes'),
  aeaFlow: options('Gerente de loja'),
};

const LISTS = {
  Validade: { typeTask: 'av', path: '/task/av/filter', store: 'B031' },
  'Resumo de várias lojas': { typeTask: 'aea', path: '/menu/task/resume/filter', store: '' },
};

// Without a decision about its next version the router complains in the console.
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

/** The filter page of task lists, for a list of one store and for one of several. */
export default function TaskFilters() {
  return (
    <>
      <h2>TaskFilter</h2>
      {Object.entries(LISTS).map(([name, list]) => (
        <List key={name} name={name} {...list} />
      ))}
    </>
  );
}

interface ListProps {
  name: string;
  typeTask: string;
  /** A summary's page (`resume`) offers other groups. */
  path: string;
  /** Empty for a list of several stores. */
  store: string;
}

/** Plays the list of a filter page: keeps and shows what the user chooses there. */
function List({ name, typeTask, path, store }: ListProps) {
  const [isOpen, setOpen] = useState(false);
  const [filter, setFilter] = useState<ITaskFilter>(initialTaskFilter);
  const [sectionOrder, setSectionOrder] = useState<string>(DEFAULT_SECTION_ORDER);
  const [taskOrderBy, setTaskOrderBy] = useState<string>(getKindInfo(typeTask).defaultOrder);
  return (
    <>
      <XButton text={name} type="outline" onClick={() => setOpen(true)} />
      <output aria-label={name}>{JSON.stringify({ taskOrderBy, filter })}</output>
      {isOpen && (
        <div style={{ position: 'fixed', inset: 0, zIndex: 1 }}>
          <MemoryRouter initialEntries={[path]} future={future}>
            <Filter
              onBack={() => setOpen(false)}
              store={store}
              typeTask={typeTask}
              typeOrderPage="product" // the list shows tasks, not sections
              sectionOrder={sectionOrder}
              taskOrderBy={taskOrderBy}
              filter={filter}
              countFilters={countOptions(filter, OFFERED)}
              listForFilter={OFFERED}
              setSectionOrder={setSectionOrder}
              setTaskOrderBy={setTaskOrderBy}
              setFilter={setFilter}
            />
          </MemoryRouter>
        </div>
      )}
    </>
  );
}
