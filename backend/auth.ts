/**
 * The sign-in service: accounts, made-up provider logins, and the tokens that say who somebody is. Accounts and
 * the secret behind the tokens live in the store, so that a restart signs nobody out.
 */
import type { IncomingMessage, ServerResponse } from 'http';

import { newId } from '../src/utils/newId';

import { HttpError, readBody, readJson, sendJson } from './http';
import { fitsPassword, keepPassword } from './passwords';
import type { KeptPassword } from './passwords';
import type { Store } from './store';
import type { Switches } from './switches';
import type { Claims, Sealer } from './tokens';
import type { Accounts, Person } from './types';
import { wireList } from './values';

type Login = { rawId: string; email?: string; displayName?: string; photoUrl?: string };

/** `accounts/{uid}`; times in real milliseconds, since tokens age by the real clock. */
export type Account = {
  email?: string;
  /**
   * A provider's word sets this, and `update` clears it when the address changes. `signInWithIdp`
   * relies on it to decide whether an existing password may stay.
   */
  emailVerified: boolean;
  displayName?: string;
  photoUrl?: string;
  password?: KeptPassword;
  /**
   * By provider id, such as `google.com`, so an account holds one login per provider.
   */
  logins: Record<string, Login>;
  createdAt: number;
  lastLoginAt: number;
  /** Tokens from before this second are refused. */
  validSince: number;
};

type Body = Record<string, any>;

const service = '/identitytoolkit.googleapis.com/v1/accounts:';
const refresh = '/securetoken.googleapis.com/v1/token';
const hour = 3600;
const tenYears = 10 * 365 * 24 * hour;

/**
 * `answer` takes each path other than `refresh` for one that starts with `service`, so it must
 * only get requests that pass this test.
 */
export const isSignInCall = (pathname: string) => pathname.startsWith(service) || pathname === refresh;

/**
 * Firebase's client splits the message at ` : ` and looks up the part before it, so the codes have
 * to keep their exact spelling.
 */
const refuse = (code: string) => new HttpError(400, code);
const seconds = () => Math.floor(Date.now() / 1000);

function emailOf(value: unknown) {
  if (typeof value !== 'string' || !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(value)) throw refuse('INVALID_EMAIL');
  return value.toLowerCase();
}

function passwordOf(value: unknown) {
  if (typeof value !== 'string' || !value) throw refuse('MISSING_PASSWORD');
  if (value.length < 6) throw refuse('WEAK_PASSWORD : Password should be at least 6 characters');
  return keepPassword(value);
}

/** What a made-up provider token says: plain JSON, or an unsigned JWT of the same. */
function readProviderToken(token: string) {
  try {
    // A token that starts with a brace is the JSON itself; of `a.b.c` the middle part is decoded.
    // Without a dot the text is empty, `JSON.parse` throws, and the token is refused like one that
    // has no `sub`.
    const text = token.startsWith('{')
      ? token
      : Buffer.from(token.split('.')[1] ?? '', 'base64url').toString();
    const said = JSON.parse(text);
    if (typeof said.sub === 'string' && said.sub) return said as Body & { sub: string };
  } catch {
    // The token can't be read: it is refused below.
  }
  throw refuse('INVALID_IDP_RESPONSE : The token cannot be read');
}

const bearerOf = ({ headers }: IncomingMessage) => /^Bearer (.+)$/.exec(headers.authorization ?? '')?.[1];

type Options = {
  store: Store;
  switches: Switches;
  tokens: Sealer;
  record: (service: string, call: string, args: unknown) => void;
  /** Everything else that goes with an account. */
  removed: (uid: string) => void;
};

export function createAuth({ store, switches, tokens, record, removed }: Options) {
  const read = (uid: string) => store.get<Account>(`accounts/${uid}`);
  const find = (test: (account: Account) => unknown) =>
    store.list<Account>('accounts').find(({ data }) => test(data));
  const byEmail = (email: string) => find((account) => account.email === email);

  function valid(purpose: string, token: unknown): Claims | undefined {
    const claims = tokens.read(purpose, token);
    const account = claims && read(claims.sub);
    // Undefined covers three cases: an unreadable token, a deleted account, and a token issued
    // before `validSince`. Both times are in seconds, and a tie counts: with `validSince` 1000 a
    // token from 1000 passes and one from 999 doesn't.
    return account && claims.iat >= account.validSince ? claims : undefined;
  }

  function caller(body: Body) {
    // Takes the tests of `valid` one by one, because the client gets a different code for each. By
    // the time `valid` runs here, the token can be read and the account exists, so what it still
    // refuses is a token from before `validSince`.
    const claims = tokens.read('id', body.idToken);
    if (!claims) throw refuse('INVALID_ID_TOKEN');
    const account = read(claims.sub);
    if (!account) throw refuse('USER_NOT_FOUND');
    if (!valid('id', body.idToken)) throw refuse('TOKEN_EXPIRED');
    return { uid: claims.sub, account, provider: (claims.firebase as Body).sign_in_provider as string };
  }

  // `since` ends up as `auth_time`, the moment of the real sign-in. A new sign-in leaves it at
  // now; `renew` passes the time kept in the refresh token, so renewing doesn't look like signing
  // in again. The account must exist, as it is read without a check.
  function idToken(uid: string, provider: string, since = seconds()) {
    const { email, emailVerified, displayName } = read(uid) as Account;
    const firebase = { sign_in_provider: provider, identities: {} };
    const more = {
      user_id: uid,
      auth_time: since,
      email,
      email_verified: emailVerified,
      name: displayName,
      firebase,
    };
    return tokens.issue('id', uid, hour, more);
  }

  // The last step of each way to sign in; the account has to be stored before, since the id
  // token's claims are read from it. The refresh token carries `provider` and `since`, which
  // `renew` needs to build the next id token.
  function signIn(uid: string, provider: string) {
    store.patch<Account>(`accounts/${uid}`, { lastLoginAt: Date.now() });
    return {
      idToken: idToken(uid, provider),
      refreshToken: tokens.issue('refresh', uid, tenYears, { provider, since: seconds() }),
      expiresIn: String(hour),
      localId: uid,
      email: read(uid)?.email,
    };
  }

  function create(details: Partial<Account>) {
    // People of the demo world get the id that its records name them by.
    const known = store.list<Person>('people').find(({ data }) => data.email === details.email);
    // A demo person's id is given out just once. If an account already has it, for instance one
    // whose e-mail was changed and changed back in the records, a new id keeps that account from
    // being overwritten.
    const uid = known && !read(known.id) ? known.id : newId(28);
    const now = Date.now();
    const fresh = {
      emailVerified: false,
      logins: {},
      createdAt: now,
      lastLoginAt: now,
      validSince: seconds(),
    };
    store.set<Account>(`accounts/${uid}`, { ...fresh, ...details });
    return uid;
  }

  function methodsOf({ password, logins }: Account) {
    return [...(password ? ['password'] : []), ...Object.keys(logins)];
  }

  function signUp(body: Body) {
    // With a token this adds an e-mail and password to the account that is signed in, for example
    // an anonymous one. Its uid stays, and with it whatever is stored under that uid. The
    // account's own address doesn't count as taken.
    if (body.idToken) {
      const { uid } = caller(body);
      const email = emailOf(body.email);
      const other = byEmail(email);
      if (other && other.id !== uid) throw refuse('EMAIL_EXISTS');
      store.patch<Account>(`accounts/${uid}`, { email, password: passwordOf(body.password) });
      return signIn(uid, 'password');
    }
    if (!body.email && !body.password) return signIn(create({}), 'anonymous');
    const email = emailOf(body.email);
    if (byEmail(email)) throw refuse('EMAIL_EXISTS');
    return signIn(create({ email, password: passwordOf(body.password) }), 'password');
  }

  function signInWithPassword(body: Body) {
    // While this switch is on, an unknown address and a wrong password get the same code, so the
    // answer doesn't tell whether there is an account. An account without a password is treated
    // like a wrong password either way.
    const hidden = switches.on('emails-hidden');
    const found = byEmail(emailOf(body.email));
    if (!found) throw refuse(hidden ? 'INVALID_LOGIN_CREDENTIALS' : 'EMAIL_NOT_FOUND');
    const { password } = found.data;
    if (typeof body.password !== 'string' || !password || !fitsPassword(body.password, password))
      throw refuse(hidden ? 'INVALID_LOGIN_CREDENTIALS' : 'INVALID_PASSWORD');
    return { ...signIn(found.id, 'password'), registered: true, displayName: found.data.displayName ?? '' };
  }

  // Tries in turn the account that is signed in, if a token came along, the account that has this
  // login, the account with the same e-mail, and at last a new one. The order matters: a login
  // that is already known gets in without its e-mail having to be verified.
  function signInWithIdp(body: Body) {
    const form = new URLSearchParams(String(body.postBody ?? ''));
    const providerId = form.get('providerId') ?? '';
    if (!['google.com', 'facebook.com', 'apple.com'].includes(providerId))
      throw refuse('OPERATION_NOT_ALLOWED : This provider is not offered');
    const [given, access] = [form.get('id_token'), form.get('access_token')];
    const said = readProviderToken(given || access || '');
    const email = said.email ? emailOf(said.email) : undefined;
    // Facebook does not say whether an address is its person's own.
    const emailVerified = Boolean(email && said.email_verified && providerId !== 'facebook.com');
    const login = { rawId: said.sub, email, displayName: said.name, photoUrl: said.picture };

    // Matches within the same provider, by its id for the person or by e-mail. The test of `email`
    // keeps two logins without an address from matching as undefined and undefined.
    const same = find(
      ({ logins: { [providerId]: known } }) =>
        known && (known.rawId === said.sub || (email && known.email === email)),
    );
    const answer = {
      providerId,
      email,
      emailVerified,
      federatedId: `${providerId}/${said.sub}`,
      displayName: said.name,
      photoUrl: said.picture,
      rawUserInfo: JSON.stringify({ id: said.sub, name: said.name, email, picture: said.picture }),
      oauthIdToken: given ?? undefined,
      oauthAccessToken: access ?? undefined,
    };
    // Fills in only what the account lacks: a name, picture or address it already has stays.
    // `more` can override these, and `logins` comes last so that the new login is added beside the
    // others whatever `more` holds.
    const join = (uid: string, more: Partial<Account> = {}) => {
      const { logins, displayName, photoUrl, email: known } = read(uid) as Account;
      store.patch<Account>(`accounts/${uid}`, {
        displayName: displayName ?? said.name,
        photoUrl: photoUrl ?? said.picture,
        email: known ?? email,
        ...more,
        logins: { ...logins, [providerId]: login },
      });
      return { ...answer, ...signIn(uid, providerId), isNewUser: false };
    };

    if (body.idToken) {
      const { uid } = caller(body);
      if (same && same.id !== uid) throw refuse('FEDERATED_USER_ID_ALREADY_LINKED');
      return join(uid);
    }
    if (same) return join(same.id);
    const other = email ? byEmail(email) : undefined;
    // There are no tokens in this answer: the client has to sign in by one of `verifiedProvider`
    // and link this login afterwards. Facebook with the address of an account that has just a
    // password, for example, gives `['password']`.
    if (other && !emailVerified)
      return { ...answer, needConfirmation: true, verifiedProvider: methodsOf(other.data) };
    // A provider that has checked the e-mail proves that the account with it belongs to this person. If nobody had
    // proved that before, somebody else may have set its password, so that is removed.
    if (other)
      return join(other.id, {
        emailVerified: true,
        ...(!other.data.emailVerified && { password: undefined }),
      });
    if (body.autoCreate === false) throw refuse('USER_NOT_FOUND');
    const uid = create({
      email,
      emailVerified,
      displayName: said.name,
      photoUrl: said.picture,
      logins: { [providerId]: login },
    });
    return { ...answer, ...signIn(uid, providerId), isNewUser: true };
  }

  function signInWithCustomToken(body: Body) {
    const uid = tokens.check('custom', body.token);
    if (!uid || !read(uid)) throw refuse('INVALID_CUSTOM_TOKEN');
    return { ...signIn(uid, 'custom'), isNewUser: false };
  }

  function lookup(body: Body) {
    const { uid, account } = caller(body);
    const { email, displayName, photoUrl, password, logins } = account;
    const infos = Object.entries(logins).map(([providerId, { rawId, ...login }]) => ({
      providerId,
      rawId,
      federatedId: rawId,
      ...login,
    }));
    const own = { providerId: 'password', rawId: email, federatedId: email, email, displayName, photoUrl };
    return {
      users: [
        {
          localId: uid,
          email,
          emailVerified: account.emailVerified,
          displayName,
          photoUrl,
          providerUserInfo: password ? [own, ...infos] : infos,
          // Only says that there is a password: Firebase's client needs no more.
          passwordHash: password && 'kept',
          // Texts: numbers would sign the member out when the page is loaded again.
          createdAt: String(account.createdAt),
          lastLoginAt: String(account.lastLoginAt),
        },
      ],
    };
  }

  function update(body: Body) {
    const { uid, account, provider } = caller(body);
    const { logins } = account;
    const removedProviders = wireList(body.deleteProvider);
    const attributes = wireList(body.deleteAttribute);
    // `logins` is written each time, without the removed providers. Attributes to delete are
    // handled after the new values, so a field that is both set and deleted ends up deleted.
    const change: Partial<Account> = {
      logins: Object.fromEntries(Object.entries(logins).filter(([name]) => !removedProviders.includes(name))),
    };
    if (removedProviders.includes('password')) change.password = undefined;
    if (typeof body.displayName === 'string') change.displayName = body.displayName;
    if (typeof body.photoUrl === 'string') change.photoUrl = body.photoUrl;
    if (attributes.includes('DISPLAY_NAME')) change.displayName = undefined;
    if (attributes.includes('PHOTO_URL')) change.photoUrl = undefined;
    if (body.email) {
      const email = emailOf(body.email);
      const other = byEmail(email);
      if (other && other.id !== uid) throw refuse('EMAIL_EXISTS');
      if (email !== account.email) Object.assign(change, { email, emailVerified: false });
    }
    // Moving `validSince` to now ends the tokens from earlier seconds, the caller's own among
    // them. That is why a new password brings fresh tokens even when the client didn't ask for
    // them.
    if (body.password) Object.assign(change, { password: passwordOf(body.password), validSince: seconds() });
    store.patch<Account>(`accounts/${uid}`, change);
    const fresh = body.returnSecureToken || body.password ? signIn(uid, provider) : {};
    // `lookup` goes through `caller`, which after a change of password would refuse the token this
    // request came with, so a new one is issued for it.
    const [user] = lookup({ idToken: idToken(uid, provider) }).users;
    return { ...user, ...fresh };
  }

  function createAuthUri(body: Body) {
    const found = switches.on('emails-hidden') ? undefined : byEmail(emailOf(body.identifier));
    const signinMethods = found ? methodsOf(found.data) : [];
    return { signinMethods, allProviders: signinMethods, registered: Boolean(found) };
  }

  function sendOobCode(body: Body) {
    const email = emailOf(body.email);
    const found = byEmail(email);
    if (!found && !switches.on('emails-hidden')) throw refuse('EMAIL_NOT_FOUND');
    if (found) record('mail', String(body.requestType), { email });
    return { email };
  }

  function remove(uid: string) {
    store.together(() => {
      store.delete(`accounts/${uid}`);
      removed(uid);
    });
  }

  function renew(form: URLSearchParams) {
    const token = form.get('refresh_token');
    const claims = tokens.read('refresh', token);
    if (!claims) throw refuse('INVALID_REFRESH_TOKEN');
    if (!read(claims.sub)) throw refuse('USER_NOT_FOUND');
    if (!valid('refresh', token)) throw refuse('TOKEN_EXPIRED');
    const fresh = idToken(claims.sub, claims.provider as string, claims.since as number);
    return {
      access_token: fresh,
      id_token: fresh,
      refresh_token: token,
      expires_in: String(hour),
      token_type: 'Bearer',
      user_id: claims.sub,
    };
  }

  // Keyed by what follows `accounts:` in the path, so renaming a function here changes the address
  // it answers to.
  const calls: Record<string, (body: Body) => unknown> = {
    signUp,
    signInWithPassword,
    signInWithIdp,
    signInWithCustomToken,
    lookup,
    update,
    createAuthUri,
    sendOobCode,
    delete: (body) => {
      remove(caller(body).uid);
      return {};
    },
  };

  async function answer(request: IncomingMessage, response: ServerResponse, url: URL) {
    if (url.pathname === refresh) {
      sendJson(response, renew(new URLSearchParams(await readBody(request))));
      return;
    }
    const name = url.pathname.slice(service.length);
    // A plain lookup would also find inherited names such as `toString`.
    if (!Object.hasOwn(calls, name)) throw new HttpError(404, `There is no sign-in call "${name}"`);
    sendJson(response, calls[name](await readJson(request)));
  }

  /** Who a request comes from, if its token still counts. */
  function whoIfAnybody(request: IncomingMessage): { uid?: string; email?: string } {
    const claims = valid('id', bearerOf(request));
    return claims ? { uid: claims.sub, email: read(claims.sub)?.email } : {};
  }

  const accounts: Accounts = { remove };
  return {
    ...accounts,
    answer,
    whoIfAnybody,
    /** A token that no longer counts is an error; the absence of one is not. */
    who(request: IncomingMessage) {
      const found = whoIfAnybody(request);
      // `whoIfAnybody` gives the same empty answer for a bad token as for none; the header tells
      // them apart.
      if (!found.uid && bearerOf(request)) throw new HttpError(401, 'The sign-in has expired');
      return found;
    },
  };
}
