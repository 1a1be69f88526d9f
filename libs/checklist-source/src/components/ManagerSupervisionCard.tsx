import { XBox, XButton, XCard, XIcon, XTag, XTagState, XText } from '@team_tovi/kelpa';
import type { Daily } from '../daily';
import { type Collaborator, getUserlist } from '../get-user-list';
import { type ActiveHour, getActiveHour } from '../hours/get-active-hour';
import { useRerenderOnClockChange } from '../hours/use-rerender-on-clock-change';
import { text } from '../locales';
import { getCardState, isUnfinishedAfterHours } from '../review/get-card-state';
import { REVIEW_STATES } from '../review/review-states';
import styles from './ManagerSupervisionCard.module.css';

interface Props {
  checklist: Daily;
  label: string;
  /** When the store opens or closes, once that is known. */
  activeHour?: string;
  type: 'OPEN' | 'CLOSE';
  isManager: boolean;
  onClick(): void;
}

/** How one checklist of a store's day stands, and who has answered it. */
export function ManagerSupervisionCard(props: Props) {
  const { checklist, label, activeHour, type, isManager, onClick } = props;
  const { createdAt, state } = checklist;
  const getWorkingHours = () => getActiveHour({ activeHour, createdAt, state, type, isManager });
  useRerenderOnClockChange(() => {
    const { active, canDo } = getWorkingHours();
    return String([active, canDo]);
  });
  const workingHours = getWorkingHours();
  const { active: hasBegun, canDo: mayWorkNow } = workingHours;
  const cardState = getCardState(checklist, workingHours, isManager);
  return (
    // A disabled card is dimmed, but its button still opens the answers.
    <XCard disabled={!hasBegun || !mayWorkNow}>
      <XBox gap="m">
        <XBox orientation="horizontal" horizontalAlign="between" gap="s">
          <XText weight="bold">{label}</XText>
          {cardState === 'awaiting' ? (
            <XTag text={REVIEW_STATES.awaiting.label} className={styles.awaiting} />
          ) : (
            cardState && (
              <XTagState
                type="solid"
                text={REVIEW_STATES[cardState].label}
                state={REVIEW_STATES[cardState].state}
              />
            )
          )}
        </XBox>
        {hasBegun ? (
          <Collaborators
            users={getUserlist(checklist)}
            emptyText={getEmptyText(checklist, workingHours)}
            buttonText={mayWorkNow && isManager ? 'Iniciar Revisão' : 'Visualizar atividades'}
            onClick={onClick}
          />
        ) : (
          <XText fontSize={11}>
            {workingHours.init
              ? `${text('DATE_TO_OPEN')} ${workingHours.init}hrs`
              : 'O horário da loja não está disponível'}
          </XText>
        )}
      </XBox>
    </XCard>
  );
}

function getEmptyText(checklist: Daily, workingHours: ActiveHour): string {
  if (!isUnfinishedAfterHours(checklist, workingHours)) {
    return 'Nenhum colaborador iniciou ou concluiu uma atividade até o momento.';
  }
  const interval = workingHours.init
    ? ` no intervalo de ${workingHours.init} - ${workingHours.finish} hrs`
    : '';
  return `Nenhuma atividade foi concluída${interval}.`;
}

interface CollaboratorsProps {
  users: Collaborator[];
  emptyText: string;
  buttonText: string;
  onClick(): void;
}

function Collaborators({ users, emptyText, buttonText, onClick }: CollaboratorsProps) {
  if (users.length === 0) return <XText fontSize={11}>{emptyText}</XText>;
  // By the hours shown: `getUserlist` orders by first answers, but gives the hours of their last change.
  const sortedUsers = [...users].sort((a, b) => (a.hour < b.hour ? -1 : Number(a.hour > b.hour)));
  return (
    <>
      {sortedUsers.map(({ user, hour }, at) => (
        <XBox key={`${user} ${hour}`} gap="xs">
          <XText fontSize={12} color="dim">
            {at + 1}º colaborador(a):
          </XText>
          <div className={styles.person}>
            <span className={styles.avatar}>
              <XIcon name="user-outline" size="s" />
            </span>
            <XText weight="bold" fontSize={11} lineClamp={1} className={styles.name}>
              {user}
            </XText>
            <XText fontSize={12} color="medium">
              {hour} hrs
            </XText>
          </div>
        </XBox>
      ))}
      <XButton type="outline" size="xl" text={buttonText} onClick={onClick} />
    </>
  );
}
