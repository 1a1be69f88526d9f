import { XCard, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './Facts.module.css';

/** One line about an alert or a product, such as "Estoque de origem: 4 UN". */
export interface Fact {
  label: string;
  /** A fact without a value is left out. */
  value?: ReactNode;
  /** Draws a placeholder, as wide as `value`. */
  isLoading?: boolean;
  /** Nobody knows yet whether there will be a value: until then, an invisible `value` makes the line as high. */
  isReserved?: boolean;
}

export const Facts = ({ facts }: { facts: Fact[] }) => (
  <XCard>
    <FactLines facts={facts} />
  </XCard>
);

/** The lines alone, for a card that holds more than facts. */
export const FactLines = ({ facts }: { facts: Fact[] }) => (
  <dl className={styles.root}>
    {facts
      .filter(({ value }) => value !== undefined)
      .map(({ label, value, isLoading, isReserved }) => (
        <div key={label} data-reserved={isReserved || undefined}>
          <dt>{label}</dt>
          <dd>
            {isLoading ? (
              <XText className={styles.bone} skeleton>
                {value}
              </XText>
            ) : (
              value
            )}
          </dd>
        </div>
      ))}
  </dl>
);
