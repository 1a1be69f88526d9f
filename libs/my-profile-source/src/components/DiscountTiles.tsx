import { number2Currency } from '@mobile/ondra-br-common-components';
import { XText } from '@team_tovi/kelpa';
import type { DiscountSummary } from '../discounts/discount-summary';
import styles from './DiscountTiles.module.css';

const TILES: { label: string; figure: keyof DiscountSummary; isDark?: boolean }[] = [
  { label: 'Limite de compras', figure: 'limitSales' },
  { label: 'Limite de desconto', figure: 'limitDiscount' },
  { label: 'Saldo de compras', figure: 'purchaseBalance' },
  { label: 'Saldo de desconto', figure: 'discountBalance', isDark: true },
];

/** What the user may still buy at a discount this month, in four tiles. */
export function DiscountTiles({ summary }: { summary: DiscountSummary }) {
  return (
    <div className={styles.tiles}>
      {TILES.map(({ label, figure, isDark }) => (
        <div key={figure} className={isDark ? styles.dark : styles.light}>
          <XText fontSize={12} color={isDark ? 'light' : 'dim'}>
            {label}
          </XText>
          <XText fontSize={8} weight="bold" color={isDark ? 'light' : 'darkest'}>
            {number2Currency(summary[figure])}
          </XText>
        </div>
      ))}
    </div>
  );
}
