/*
 * Lets a member pick a demo account in a dialog and builds a made-up token from it, in the shape
 * that the real clients return. Each login goes through `choose`, which asks the local backend for
 * the people and for a preset outcome. Facebook's login takes two calls, so the chosen account is
 * kept in a module variable in between.
 */
import { showDialog } from '@/device/dialogs';
import { fetchDemoPeople, makeUpToken } from '@/local';
import { localBackend } from '@/projectConfig';
import { AccountChooser, type ChosenAccount } from './AccountChooser';
import { LoginError, type LoginClients } from './types';

/* Stands in for the providers' account pickers while the application talks to the local backend. */

async function choose(provider: string): Promise<ChosenAccount> {
  // A device other than this machine can't read the list. An e-mail can still be typed in.
  const { people, choice } = await fetchDemoPeople(localBackend?.address ?? '').catch(() => ({
    people: [],
    choice: undefined,
  }));
  // A preset outcome ends the login before any dialog opens. If the list couldn't be fetched,
  // `choice` is undefined and the dialog is shown.
  if (choice === 'cancels') throw new LoginError('cancelled');
  if (choice === 'fails') throw new LoginError('failed', 'The account choice fails, as a switch demands');
  // The promise stays open until an account is chosen or Cancel is pressed.
  return new Promise((resolve, reject) =>
    showDialog({
      title: `Choose a ${provider} account`,
      body: (close) => (
        <AccountChooser
          people={people}
          onChoose={(account) => {
            // Choosing an account doesn't press a dialog button, so the dialog has to be closed by
            // hand.
            close();
            resolve(account);
          }}
        />
      ),
      buttons: [{ text: 'Cancel', style: 'cancel', onPress: () => reject(new LoginError('cancelled')) }],
    }),
  );
}

/**
 * The first word is the given name and the rest the family name: "Ada Mary King" gives "Ada" and
 * "Mary King". Without a name, as for a typed e-mail, both are empty strings.
 */
const names = (name = '') => {
  const [givenName, ...rest] = name.split(' ');
  return { givenName, familyName: rest.join(' ') };
};

/**
 * Set by `logIn` and read by `me`, which ignores the token it is given. So `logIn` has to come
 * first, and a later login replaces the account.
 */
let facebookAccount: ChosenAccount | undefined;

export const localClients: LoginClients = {
  google: {
    isConfigured: true,
    signOut: async () => undefined,
    signIn: async () => {
      const { email, name } = await choose('Google');
      return { email, token: { idToken: makeUpToken('google', email, name) }, ...names(name) };
    },
  },
  apple: {
    signIn: async () => {
      const { email, name } = await choose('Apple');
      // The nonce is a fixed word, but it can't be left out: the Apple login refuses an answer
      // without one.
      return { identityToken: makeUpToken('apple', email, name), nonce: 'local', ...names(name) };
    },
  },
  facebook: {
    isConfigured: true,
    logOut: async () => undefined,
    logIn: async () => {
      facebookAccount = await choose('Facebook');
      const accessToken = makeUpToken('facebook', facebookAccount.email, facebookAccount.name);
      return { token: { accessToken } };
    },
    me: async () => {
      const { givenName, familyName } = names(facebookAccount?.name);
      return { email: facebookAccount?.email, first_name: givenName, last_name: familyName };
    },
  },
};
