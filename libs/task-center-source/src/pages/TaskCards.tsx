import { openEntry, useNavigation, usePreload } from '@mobile/feature-kit';
import { XBox, XCard } from '@team_tovi/kelpa';
import type { CardFacts, TaskCard } from './task-cards';

interface Props {
  cards: TaskCard[];
  facts: CardFacts;
  /** Cards of kinds without open tasks show a 0. */
  showZero?: boolean;
}

export function TaskCards({ cards, facts, showZero }: Props) {
  const navigation = useNavigation();
  usePreload(cards);
  return (
    <XBox gap="m">
      {cards.map((card) => {
        const count = card.badge?.(facts) ?? 0;
        return (
          <XCard
            key={card.title}
            title={card.title}
            symbol={card.picture.symbol}
            count={count || showZero ? count : undefined}
            onClick={() => openEntry(card, facts, navigation)}
          />
        );
      })}
    </XBox>
  );
}
