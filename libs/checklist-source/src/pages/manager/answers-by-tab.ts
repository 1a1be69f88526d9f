import type { Answer, Daily, Resolution } from '../../daily';
import { byCreation } from '../../get-user-list';

/** An answer with the activity that it is about, if the checklist still has that. */
export interface ReviewedAnswer extends Resolution {
  title?: string;
  category?: string;
}

/** What asks for attention comes first. */
export const TABS: Answer[] = ['Não', 'Sim', 'N/A'];

/** What reviewers go through: a list for each tab, the oldest answer first. */
export function answersByTab({ categories = [], resolutions }: Daily): ReviewedAnswer[][] {
  const activities = new Map(
    categories.flatMap(({ category, items = [] }) =>
      items.map(({ id, title }) => [id, { title, category }] as const),
    ),
  );
  const answers = byCreation(resolutions).map((resolution) => ({
    ...resolution,
    ...activities.get(resolution.id),
  }));
  return TABS.map((answer) => answers.filter(({ answers: given }) => given?.[0] === answer));
}
