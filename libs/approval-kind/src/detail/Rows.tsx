import type { InfoRow } from '../kind/approval-kind-settings';
import { textOf } from '../rules/formats';
import styles from './Rows.module.css';

export const Rows = ({ rows }: { rows: InfoRow[] }) => (
  <dl className={styles.rows}>
    {rows.map(({ label, value }) => (
      <div key={label}>
        <dt>{label}</dt>
        <dd>{textOf(value)}</dd>
      </div>
    ))}
  </dl>
);
