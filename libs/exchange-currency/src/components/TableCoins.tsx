import { LabelledValue } from '@mobile/feature-kit';
import { type ICoin, number2Currency } from '@mobile/ondra-br-common-components';
import { XBox } from '@team_tovi/kelpa';

/** How many of each coin there are, and what they are worth. */
export const TableCoins = ({ coins }: { coins: ICoin[] }) => (
  <XBox gap="s">
    {coins.map(({ order, valueInQuality, quality, units, calculatedValue }) => (
      <LabelledValue key={order} bold label={`${valueInQuality} ${quality} (${units} un)`}>
        {number2Currency(calculatedValue)}
      </LabelledValue>
    ))}
  </XBox>
);
