import { number2Currency } from '@mobile/ondra-br-common-components';
import { XText } from '@team_tovi/kelpa';
import type { DiscountSummary } from '../discounts/discount-summary';
import styles from './DiscountTiles.module.css';

const TILES: { label: string; figure: keyof DiscountSummary; stands?: boolean }[] = [
  { label: 'Limite de compras', figure: 'limitSales' },
  { label: 'Limite de desconto', figure: 'limitDiscount' },
  { label: 'Saldo de compras', figure: 'purchaseBalance' },
  { label: 'Saldo de desconto', figure: 'discountBalance', stands: true },
];

export function DiscountTiles({ summary }: { summary: DiscountSummary }) {
  return (
    <div className={styles.tiles}>
      {TILES.map(({ label, figure, stands }) => (
        <div key={figure} className={stands ? styles.dark : styles.light}>
          <XText fontSize={12} color={stands ? 'light' : 'dim'}>
            {label}
          </XText>
          <XText fontSize={8} weight="bold" color={stands ? 'light' : 'darkest'}>
            {number2Currency(summary[figure])}
          </XText>
        </div>
      ))}
    </div>
  );
}
