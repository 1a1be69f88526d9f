/*
 * Draws one item that waits for a decision: its texts, an optional checkbox, rows of labelled
 * values, and a foot with a link and icon buttons. It keeps no state of its own. Taps go straight
 * to the caller's handlers, and the card looks different only once the caller passes new props.
 * The checkbox, the rows and the foot are each left out when their props are absent.
 */
import { XButtonIcon } from '../actions';
import type { TapHandler } from '../button-props';
import { getColor } from '../colors';
import { XIcon } from '../icon';
import { XCheckbox } from '../inputs';
import { mapWithIndexKeys } from '../layout';
import { hasLongWord } from '../layout/has-long-word';
import { rootProps } from '../root-props';
import type { RootProps } from '../types';
import frame from './card.module.css';
import styles from './XCardApprove.module.css';

interface CardApproveProps extends RootProps {
  title?: { text: string; color?: string };
  /** Lines below the title. Without a title, the first of them takes its place. */
  header?: string[];
  subtitle?: string;
  /**
   * Stands at the end of the heading's line. An empty string draws nothing.
   */
  value?: string;
  /**
   * An empty list draws no rows. A row whose value is null keeps its label beside an empty cell,
   * while 0 is shown.
   */
  infoRow?: { label: string; value?: string | number | null }[];
  /** Visible only while the user selects several cards. */
  checkbox?: { visible: boolean; checked: boolean; onChange(): void };
  /**
   * No two buttons may share an icon, because it is also the button's React key. It picks the
   * tone, too: "trash-outline" gives "error".
   */
  buttons?: { icon: string; label: string; type: 'solid' | 'tonal'; onClick: TapHandler }[];
  goToDetail?: { title: string; onClick(): void };
  border?: 'shadow' | 'solid';
}

/** The colour of an action's button, by its icon. A button with any other icon is neutral. */
const TONES: Record<string, 'success' | 'error'> = {
  'check-bold': 'success',
  'check-outline': 'success',
  'close-outline': 'error',
  'x-outline': 'error',
  'trash-outline': 'error',
};

/** Something to approve or reject. Only the link opens its details: the card itself takes no tap. */
export function XCardApprove(props: CardApproveProps) {
  const { title, header = [], subtitle, value, infoRow, checkbox, buttons, goToDetail } = props;
  // Only undefined is dropped, so without a title the header moves up: ['A', 'B'] gives the
  // heading 'A' and the lines ['B']. An empty title text still counts as the heading.
  const [heading, ...lines] = [title?.text, ...header].filter((line) => line !== undefined);
  // While the checkbox is hidden, a card that is still `checked` doesn't look selected.
  const selected = checkbox?.visible && checkbox.checked;
  return (
    <article
      {...rootProps(props, frame.card, styles.root, selected && styles.selected)}
      data-border={props.border}
    >
      <div className={styles.head}>
        {checkbox?.visible && (
          <XCheckbox
            checked={checkbox.checked}
            label={`Selecionar ${heading ?? ''}`.trim()}
            onChange={checkbox.onChange}
          />
        )}
        <div className={styles.texts}>
          <div className={styles.firstLine}>
            <div
              className={`${frame.title} ${styles.title}`}
              style={{ color: getColor(title?.color) }}
            >
              {heading}
            </div>
            {value && <strong className={styles.value}>{value}</strong>}
          </div>
          {mapWithIndexKeys(
            [...lines, subtitle],
            (line) => line && <div className={frame.detail}>{line}</div>,
          )}
        </div>
      </div>
      {infoRow && infoRow.length > 0 && (
        <dl className={styles.rows}>
          {mapWithIndexKeys(infoRow, (row) => (
            <div>
              <dt>{row.label}</dt>
              <dd data-breaks={hasLongWord(row.value) || undefined}>{row.value}</dd>
            </div>
          ))}
        </dl>
      )}
      {(goToDetail || buttons) && (
        <div className={styles.foot}>
          {goToDetail && (
            <button type="button" className={styles.link} onClick={goToDetail.onClick}>
              {goToDetail.title}
              <XIcon name="chevron-right-outline" size="xs" />
            </button>
          )}
          <div className={styles.buttons}>
            {buttons?.map(({ icon, label, type, onClick }) => (
              <XButtonIcon
                key={icon}
                icon={icon}
                label={label}
                type={type}
                state={TONES[icon] ?? 'neutral'}
                onClick={onClick}
              />
            ))}
          </div>
        </div>
      )}
    </article>
  );
}
