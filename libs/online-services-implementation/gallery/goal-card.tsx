import { BarCard } from '../src/components/bar-card/BarCard';

const DAY = { accumulatedLastHour: 8200, accumulatedTargetHour: 9100, salesUntil: '09:05' };

/** The card of sales and goal: with money, with a count, and while it loads. */
export default function GoalCards() {
  return (
    <>
      <BarCard seeBy="Venda Líq." goal={20_000} projectionDay={18_400} {...DAY} />
      <BarCard seeBy="Clientes" goal={400} projectionDay={410} salesUntil="14:30" />
      <BarCard seeBy="Margem" loading />
    </>
  );
}
