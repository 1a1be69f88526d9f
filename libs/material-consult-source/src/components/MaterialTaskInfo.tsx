import { type Color, XAccordion, XTag, XText, XVSpace } from '@team_tovi/kelpa';
import dayjs from 'dayjs';
import { useMaterialContext } from '../contexts/material-context';
import { getTaskDetail, type ITaskEntry } from '../tasks/get-task-detail';
import { ListRow } from './ListRow';
import styles from './MaterialTaskInfo.module.css';

const MAX_COLLAPSED_ROWS = 3;

/** What was asked for the product lately, and what came of it. */
export function MaterialTaskInfo() {
  const { rows } = useMaterialContext().tasksList;
  if (!rows.length)
    return (
      <>
        <XVSpace size="m" />
        <XText textAlign="center">Nenhuma tarefa encontrada para os últimos 7 dias</XText>
        <XVSpace size="s" />
      </>
    );
  const more = rows.slice(MAX_COLLAPSED_ROWS);
  return (
    <>
      <XText textAlign="center">Tarefas dos últimos 7 dias</XText>
      <TaskRows tasks={rows.slice(0, MAX_COLLAPSED_ROWS)} />
      {more.length > 0 && (
        <XAccordion size="xs" closedTitle="Ver mais" openedTitle="Ver menos">
          <TaskRows tasks={more} />
        </XAccordion>
      )}
    </>
  );
}

const TaskRows = ({ tasks }: { tasks: ITaskEntry[] }) =>
  tasks.map((task) => {
    const { label, status, color } = getTaskDetail(task);
    return (
      <MaterialTaskRow
        key={task.hash}
        label={label}
        created_at={task.created_at}
        status_text={status}
        status_color={color}
      />
    );
  });

interface TaskRowProps {
  label: string;
  created_at: string;
  status_text: string;
  status_color: Color;
}

const MaterialTaskRow = ({ label, created_at, status_text, status_color }: TaskRowProps) => (
  <ListRow>
    <div className={styles.task}>
      <XText color="dim" lineClamp={2} className={styles.label}>
        {label}
      </XText>
      <XText>{dayjs(created_at).format('DD/MM/YYYY')}</XText>
      <XTag size="s" text={status_text} color={status_color} />
    </div>
  </ListRow>
);
