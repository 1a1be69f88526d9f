import { useSales as useSharedSales } from '@mobile/sales-module';
import { XAlert, XBox, XOptionRadioButton, XText } from '@team_tovi/kelpa';
import { periodText } from './figures/period-text';
import { getTotal } from './figures/service-rows';

interface Period {
  seeByOptions: { label: string; selected: boolean; onChange(): void }[];
  /** The chosen one in words. */
  comparation: string;
  now?: string;
}

/** The choice of the period that the figures are of. */
const renderComparationDate = ({ seeByOptions, comparation }: Period) => (
  <XBox gap="m">
    {seeByOptions.map((option) => (
      <XOptionRadioButton key={option.label} {...option} />
    ))}
    <XAlert type="info">
      <XText>{comparation}</XText>
    </XAlert>
  </XBox>
);

/** All that the module's screens share: what both sales modules know, and what is told of services alone. */
export function useSales() {
  const sales = useSharedSales();
  return Object.assign(sales, {
    currentDate: periodText(sales.comparation?.day, sales.envs?.localeDate),
    renderComparationDate,
    getTotal,
  });
}
