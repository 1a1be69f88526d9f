import type { Daily, Resolution } from './daily';

/** Somebody who has answered activities of a checklist. */
export interface Collaborator {
  /** The first two words of their name. */
  user: string;
  /** When they last changed their answer, "HH:mm"; "HH:mm - HH:mm" for the first and last of several. */
  hour: string;
}

const HOUR = { hour: '2-digit', minute: '2-digit' } as const;

/** When the answer was last changed. */
function formatHour({ updatedAt, createdAt }: Resolution): string {
  const date = new Date(updatedAt || createdAt || '');
  return Number.isNaN(date.getTime()) ? '' : date.toLocaleTimeString('pt-BR', HOUR);
}

/** In the order in which they were first given. */
export const sortByCreation = (resolutions: Resolution[] = []): Resolution[] =>
  [...resolutions].sort((one, other) => {
    const [a, b] = [one.createdAt || '', other.createdAt || ''];
    return a < b ? -1 : Number(a > b);
  });

/**
 * Those who have answered, in the order of their first answer. A changed answer counts as that of whoever changed it.
 * Each answer without a name has an entry of its own.
 */
export function getUserlist(checklist?: Pick<Daily, 'resolutions'>): Collaborator[] {
  const people: Collaborator[] = [];
  for (const resolution of sortByCreation(checklist?.resolutions)) {
    const user = resolution.editor || resolution.author || '';
    const hour = formatHour(resolution);
    const known = user && people.find((other) => other.user === user);
    if (known) known.hour = `${known.hour.split(' - ', 1)[0]} - ${hour}`;
    else people.push({ user, hour });
  }
  return people.map(({ user, hour }) => ({ user: user.split(' ').slice(0, 2).join(' '), hour }));
}
