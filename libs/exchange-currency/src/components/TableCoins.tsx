import { LabelledValue } from '@mobile/feature-kit';
import { type ICoin, number2Currency } from '@mobile/ondra-br-common-components';
import { XBox } from '@team_tovi/kelpa';
import { getCoinName } from '../coins/coins';

export const TableCoins = ({ coins }: { coins: ICoin[] }) => (
  <XBox gap="s">
    {coins.map((coin) => (
      <LabelledValue key={coin.order} bold label={`${getCoinName(coin)} (${coin.units} un)`}>
        {number2Currency(coin.calculatedValue)}
      </LabelledValue>
    ))}
  </XBox>
);
