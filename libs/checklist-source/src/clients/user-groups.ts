import { fetchOnce, fetchOptional } from '@mobile/feature-kit';
import { ActiveDirectoryClient, UserClient } from '@mobile/ondra-br-common-components';
import { type HttpError, persistedStore } from '@mobile/platform';

/** The names of each user's groups, by e-mail, as the directory last told them. */
const groupsStore = persistedStore<{ GROUPS: Record<string, string[]> }>('@checklistGroups', {
  owner: 'author', // still there when they sign in again without reception
});

/** The directory lists groups of all kinds. These are the app's. */
const APP_GROUPS = /ondra|zaduvorivu/i;

/** Undefined for somebody whom the directory doesn't know. Throws when it doesn't answer. */
async function fetchUser(email: string) {
  try {
    const because = 'The groups are asked for anew after each start';
    const { status: isFound, users } = await fetchOnce({ because }, (readFrom) =>
      readFrom(ActiveDirectoryClient).getAllDataByUserAdOrEmail(email),
    );
    if (isFound === undefined) throw new Error('The directory has answered nothing');
    return isFound ? users?.[0] : undefined;
  } catch (error) {
    if ((error as HttpError).response?.status === 404) return undefined;
    throw error;
  }
}

/**
 * Asks the directory for the user's groups, and keeps them. Somebody whom it doesn't know has none; that isn't kept,
 * since it may change by tomorrow, and must not replace known groups. Throws when the directory doesn't answer.
 */
async function fetchGroups(email: string): Promise<string[]> {
  const user = await fetchUser(email);
  if (!user) return [];
  const groups = [user.memberOf ?? []]
    .flat()
    .filter(Boolean)
    // "CN=APP_ONDRA_LOJA,OU=…"
    .map((name) => name.split(',', 1)[0]?.slice(3) ?? '')
    .filter((name) => APP_GROUPS.test(name));
  await groupsStore
    .change('GROUPS', {}, (known) => ({ ...known, [email]: groups }))
    .catch(console.error);
  return groups;
}

/** The signed-in user's groups: the service offers a checklist to certain groups. */
export class UserGroups {
  /** The directory is asked once after each start of the app. `groups` gives undefined when no answer comes soon. */
  private request?: { email: string; groups: Promise<string[] | undefined> };

  getStored(): string[] | undefined {
    return groupsStore.get('GROUPS', {} as Record<string, string[]>)[
      UserClient.current().tokenEmail ?? ''
    ];
  }

  /**
   * Gives the kept groups at once, and has the directory asked for new ones, once after each start of the app. Where
   * none are kept it waits a moment for the answer. Undefined when none comes: the checklists are asked for all the
   * same.
   */
  async find(): Promise<string[] | undefined> {
    const email = UserClient.current().tokenEmail;
    if (!email) return [];
    await groupsStore.ready;
    const fetched = this.fetchOncePerStart(email);
    return this.getStored() ?? fetched;
  }

  private fetchOncePerStart(email: string): Promise<string[] | undefined> {
    if (this.request?.email !== email) {
      const fetching = fetchGroups(email);
      const request = { email, groups: fetchOptional(fetching) };
      this.request = request;
      const forgetRequest = () => {
        if (this.request === request) this.request = undefined;
      };
      // The next call asks again if the directory has failed, or has told no groups and none are kept.
      fetching.then(() => {
        if (!this.getStored()) forgetRequest();
      }, forgetRequest);
    }
    return this.request.groups;
  }
}
