import { askBriefly, askOnce } from '@mobile/feature-kit';
import { ActiveDirectoryClient, UserClient } from '@mobile/ondra-br-common-components';
import { type HttpError, persistedStore } from '@mobile/platform';

/** The names of each user's groups, as the directory last told them. Lies on the device. */
const held = persistedStore<{ GROUPS: Record<string, string[]> }>('@checklistGroups', {
  of: 'each',
});

/** The group's names among all that the directory knows of the user. */
const OWN_GROUPS = /ondra|zaduvorivu/i;

/** Raises unless the directory has answered. */
async function findUser(email: string) {
  try {
    const because = 'They are asked for anew after each start';
    const { status, users } = await askOnce({ because }, (from) =>
      from(ActiveDirectoryClient).getAllDataByUserAdOrEmail(email),
    );
    if (status === undefined) throw new Error('The directory has answered nothing');
    return status ? users?.[0] : undefined;
  } catch (error) {
    if ((error as HttpError).response?.status === 404) return undefined;
    throw error;
  }
}

/**
 * Raises when the directory is silent. Whom it doesn't know has no groups, which the device doesn't keep: that may
 * be different tomorrow, and must not replace groups that are known.
 */
async function lookUp(email: string): Promise<string[]> {
  const user = await findUser(email);
  if (!user) return [];
  const groups = [user.memberOf ?? []]
    .flat()
    .filter(Boolean)
    // "CN=APP_ONDRA_LOJA,OU=…"
    .map((name) => name.split(',', 1)[0]?.slice(3) ?? '')
    .filter((name) => OWN_GROUPS.test(name));
  await held.change('GROUPS', {}, (known) => ({ ...known, [email]: groups })).catch(console.error);
  return groups;
}

/** The user's groups, by which the checklist service knows what to offer them. */
export class UserGroups {
  private asked?: { email: string; briefly: Promise<string[] | undefined> };

  /** What is known without asking. */
  known(): string[] | undefined {
    return held.get('GROUPS', {} as Record<string, string[]>)[
      UserClient.current().tokenEmail ?? ''
    ];
  }

  /**
   * What the device knows, asked for anew once after each start. Without that the directory has a moment: nobody goes
   * without a checklist because it is silent. Nothing when it is.
   */
  async find(): Promise<string[] | undefined> {
    const email = UserClient.current().tokenEmail;
    if (!email) return [];
    await held.ready;
    const briefly = this.ask(email);
    return this.known() ?? briefly;
  }

  private ask(email: string): Promise<string[] | undefined> {
    if (this.asked?.email !== email) {
      const question = lookUp(email);
      const asked = { email, briefly: askBriefly(question) };
      this.asked = asked;
      const askAgain = () => {
        if (this.asked === asked) this.asked = undefined;
      };
      question.then(() => this.known() ?? askAgain(), askAgain);
    }
    return this.asked.briefly;
  }
}
