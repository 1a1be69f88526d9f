import { answerOf } from '../../answers';
import type { Answer, Daily, Resolution } from '../../daily';
import { sortByCreation } from '../../get-user-list';

/** With the title and category of its activity, if the checklist still has that. */
export interface ReviewedAnswer extends Resolution {
  title?: string;
  category?: string;
}

/** The review's tabs. Answers that ask for attention come first. */
export const TABS: Answer[] = ['Não', 'Sim', 'N/A'];

/** A list for each tab of the review, with the oldest answer first. */
export function answersByTab({ categories = [], resolutions }: Daily): ReviewedAnswer[][] {
  const activities = new Map(
    categories.flatMap(({ category, items = [] }) =>
      items.map(({ id, title }) => [id, { title, category }] as const),
    ),
  );
  const answers = sortByCreation(resolutions).map((resolution) => ({
    ...resolution,
    ...activities.get(resolution.id),
  }));
  return TABS.map((answer) => answers.filter((given) => answerOf(given) === answer));
}
