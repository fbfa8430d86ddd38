/** The unchanged SDK against a running backend. */
import { initializeApp } from 'firebase/app';
import {
  EmailAuthProvider,
  FacebookAuthProvider,
  GoogleAuthProvider,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  deleteUser,
  fetchSignInMethodsForEmail,
  initializeAuth,
  linkWithCredential,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailAndPassword,
  signOut,
  updateProfile,
} from 'firebase/auth';
import type { FirebaseError } from 'firebase/app';
import {
  Timestamp,
  addDoc,
  arrayRemove,
  arrayUnion,
  collection,
  deleteDoc,
  deleteField,
  doc,
  documentId,
  getCount,
  getDoc,
  getDocs,
  increment,
  initializeFirestore,
  limit,
  orderBy,
  query,
  runTransaction,
  serverTimestamp,
  setDoc,
  setLogLevel,
  startAfter,
  updateDoc,
  where,
} from 'firebase/firestore/lite';

import { startBackend } from './startBackend';
import type { Backend } from './startBackend';

// Many tests provoke refusals on purpose, and the SDK would otherwise log them between the
// results.
setLogLevel('silent');

/**
 * Replaced before each test. client() reads it when called, so clients can only be made inside a
 * test.
 */
let backend: Backend;
/**
 * Runs on through all tests and is never set back, because the apps of earlier tests stay
 * registered with the SDK under their names.
 */
let count = 0;

// A new backend for each test keeps switches and documents from leaking: the first test hides
// e-mails, and later ones still expect "auth/wrong-password". The password given here is the one
// with which Felix signs in below.
beforeEach(async () => {
  backend = await startBackend({ scenario: 'empty', mailPassword: 'felix-password' });
});
// The result of close is handed to the test runner, which waits if it is a promise.
afterEach(() => backend.close());

/**
 * Each call acts as a device of its own, with separate sign-in state and a separate database
 * connection. Two clients may therefore hold different members, or the same member twice.
 */
function client() {
  count += 1;
  const app = initializeApp({ projectId: 'kelo', apiKey: 'local' }, `client-${count}`);
  const auth = initializeAuth(app);
  // Has to come before the first sign-in, since the SDK refuses to change the address once auth
  // has been used.
  connectAuthEmulator(auth, backend.url, { disableWarnings: true });
  // Firestore takes host and port without a scheme. Turning ssl off is what makes it speak plain
  // http to the local port.
  const db = initializeFirestore(app, { host: `127.0.0.1:${backend.port}`, ssl: false });
  return { auth, db };
}

/**
 * Stands in for the token of a provider: plain JSON instead of a signed one. "sub" is the person's
 * key at the provider, and the verified flag is what makes the address count as proven in the test
 * with Robin.
 */
const providerToken = (key: string, email: string) =>
  JSON.stringify({ sub: key, email, email_verified: true, name: 'Somebody' });
const google = (key: string, email: string) => GoogleAuthProvider.credential(providerToken(key, email));

/**
 * Signs in on a new client, so a test that calls this beside client() has two independent devices.
 */
async function nora() {
  const { auth, db } = client();
  await signInWithCredential(auth, google('member-established', 'nora.ellenby@example.com'));
  return { auth, db, uid: auth.currentUser?.uid ?? '' };
}

/**
 * Turns a refusal into a value that can be compared. A call that succeeds against expectation
 * gives "no error", so the comparison fails with a readable difference.
 */
const code = (promise: Promise<unknown>) =>
  promise.then(
    () => 'no error',
    (error: FirebaseError) => error.code,
  );

describe('sign-in', () => {
  it('tells wrong passwords and unknown addresses apart, unless e-mails are hidden', async () => {
    const { auth } = client();
    // The capitals are deliberate: the address is found however it is written.
    await signInWithEmailAndPassword(auth, 'Felix.Amberdon@example.com', 'felix-password');
    expect(auth.currentUser?.uid).toBe('member-paths');
    expect(await code(signInWithEmailAndPassword(auth, 'felix.amberdon@example.com', 'other'))).toBe(
      'auth/wrong-password',
    );
    expect(await code(signInWithEmailAndPassword(auth, 'nobody@example.com', 'other'))).toBe(
      'auth/user-not-found',
    );
    expect(await code(sendPasswordResetEmail(auth, 'nobody@example.com'))).toBe('auth/user-not-found');
    expect(await fetchSignInMethodsForEmail(auth, 'felix.amberdon@example.com')).toEqual(['password']);

    // Set on the running backend, so the same client meets the new behaviour at its next request.
    backend.switches.set('emails-hidden', true);
    // A known and an unknown address must give the same code, otherwise the answer would reveal
    // who has an account.
    for (const email of ['felix.amberdon@example.com', 'nobody@example.com'])
      expect(await code(signInWithEmailAndPassword(auth, email, 'other'))).toBe('auth/invalid-credential');
    // The reset reports success although nobody has this address, for the same reason.
    expect(await code(sendPasswordResetEmail(auth, 'nobody@example.com'))).toBe('no error');
    expect(await fetchSignInMethodsForEmail(auth, 'felix.amberdon@example.com')).toEqual([]);
  });

  it('asks for the other method first, then links', async () => {
    const { auth } = client();
    // The address is that of Felix's password account, but the key "f1" isn't linked to any
    // account yet.
    const facebook = FacebookAuthProvider.credential(providerToken('f1', 'felix.amberdon@example.com'));
    expect(await code(signInWithCredential(auth, facebook))).toBe(
      'auth/account-exists-with-different-credential',
    );
    const { user } = await signInWithEmailAndPassword(auth, 'felix.amberdon@example.com', 'felix-password');
    // Linking needs the signed-in user, which is why the password sign-in comes first.
    await linkWithCredential(user, facebook);
    await signOut(auth);
    // After signing out, Facebook alone leads to the same uid, so the link was stored in the
    // backend.
    expect((await signInWithCredential(auth, facebook)).user.uid).toBe('member-paths');

    // A provider key belongs to one account at most: what Felix has linked can't be linked by Nora
    // too.
    const other = await nora();
    expect(await code(linkWithCredential(other.auth.currentUser!, facebook))).toBe(
      'auth/credential-already-in-use',
    );
  });

  it('gives an unproven address to whoever proves it, and the old password stops working', async () => {
    const { auth } = client();
    // Signing up with a password doesn't prove that the address is one's own.
    const { user } = await createUserWithEmailAndPassword(auth, 'robin.haverley@example.com', 'first-comer');
    expect(
      await code(createUserWithEmailAndPassword(auth, 'robin.haverley@example.com', 'again-again')),
    ).toBe('auth/email-already-in-use');
    // The Google token carries a verified address, so it takes over the existing account. The uid
    // stays the same, and with it whatever is stored under it.
    const owner = await signInWithCredential(auth, google('g1', 'robin.haverley@example.com'));
    expect(owner.user.uid).toBe(user.uid);
    expect(await code(signInWithEmailAndPassword(auth, 'robin.haverley@example.com', 'first-comer'))).toBe(
      'auth/wrong-password',
    );
    // The password of the first comer is gone, and the owner sets a new one by linking the e-mail
    // method.
    await linkWithCredential(
      owner.user,
      EmailAuthProvider.credential('robin.haverley@example.com', 'my-own-one'),
    );
    await updateProfile(owner.user, { displayName: 'Robin' });
    // Signing in again loads the account from the backend, so the name checked next isn't just the
    // client's own copy.
    await signInWithEmailAndPassword(auth, 'robin.haverley@example.com', 'my-own-one');
    expect(auth.currentUser?.displayName).toBe('Robin');
  });

  it('renews tokens, and refuses both kinds once the account is gone', async () => {
    const { auth, db } = await nora();
    const user = auth.currentUser!;
    // The argument forces a renewal even though the present token is still valid.
    await user.getIdToken(true);
    await user.reload();
    await deleteUser(user);
    // deleteUser also signs the client out, so this read comes without a member, and even the
    // lessons are refused.
    expect(await code(getDocs(collection(db, 'lessons')))).toBe('permission-denied');
    const { auth: later } = client();
    // The user object still holds its last id token, and getIdToken without an argument hands that
    // out. Another client presents it here and is turned away.
    expect(await code(signInWithCustomToken(later, await user.getIdToken()))).toBe(
      'auth/invalid-custom-token',
    );
    expect(await code(user.getIdToken(true))).toBe('auth/user-token-expired');
  });
});

describe('documents', () => {
  // Builds a complete note. The owner is a parameter so that tests can also try a note in somebody
  // else's name, and createdAt is a small number that fixes the order.
  const note = (uid: string, id: string, text: string, createdAt = 1) => ({
    profileId: uid,
    linkedContentId: id,
    linkedContentType: 'lesson',
    linkedContentTitle: id,
    text,
    createdAt,
    updatedAt: createdAt,
  });

  it('writes members singly, in lists, by number and by the server clock', async () => {
    const { db, uid } = await nora();
    const survey = doc(db, `profiles/${uid}/surveys/first`);
    // A missing document is no error when read, but updateDoc needs one that exists.
    expect((await getDoc(survey)).exists()).toBe(false);
    expect(await code(updateDoc(survey, { a: 1 }))).toBe('not-found');

    await setDoc(survey, { answers: { one: { text: 'a' } }, 'with-hyphen': { 'in-ner': 1 }, list: ['x'] });
    // Merging goes down into the map: "one" stays beside "two" until the next update deletes it by
    // its path.
    await setDoc(survey, { answers: { two: { text: 'b' } } }, { merge: true });
    await updateDoc(survey, {
      'with-hyphen.in-ner': 2,
      'with-hyphen.other': 3,
      'answers.one': deleteField(),
    });
    // The list goes from x to x, y and the object, since x is already there; the removal below
    // then leaves y and the object.
    await updateDoc(survey, { list: arrayUnion('x', 'y', { z: 1 }) });
    await updateDoc(survey, { list: arrayRemove('x') });
    // Firestore's client sends this with an empty list of fields, which isn't the same as no list.
    await updateDoc(survey, { count: increment(2) });
    // The count had no value before the first increment, which therefore began at 0: 0 + 2 + 1
    // gives the 3 expected below.
    await updateDoc(survey, { count: increment(1), at: serverTimestamp() });
    // The time differs at each run, so it is taken out and only its type is checked.
    const { at, ...data } = (await getDoc(survey)).data()!;
    expect(at).toBeInstanceOf(Timestamp);
    expect(data).toEqual({
      answers: { two: { text: 'b' } },
      'with-hyphen': { 'in-ner': 2, other: 3 },
      list: ['y', { z: 1 }],
      count: 3,
    });
  });

  it('finds by conditions, in order, by pages, and counts', async () => {
    const { db, uid } = await nora();
    const notes = collection(db, 'notes');
    const mine = where('profileId', '==', uid);
    // Gives n0 to n3 with createdAt 0 to 3. The lesson l2 comes twice, so that conditions on it
    // have more than one hit.
    for (const [index, id] of ['l1', 'l2', 'l3', 'l2'].entries())
      await addDoc(notes, note(uid, id, `n${index}`, index));
    // The type takes the parameters of query without the first, because the collection is fixed
    // here.
    const texts = async (
      ...parts: Parameters<typeof query> extends [unknown, ...infer Rest] ? Rest : never
    ) => (await getDocs(query(notes, ...parts))).docs.map((each) => each.data().text);

    const newest = orderBy('createdAt', 'desc');
    expect(await texts(mine, newest, limit(2))).toEqual(['n3', 'n2']);
    const first = await getDocs(query(notes, mine, newest, limit(2)));
    // The cursor is the last document of the first page, n2, and is itself left out.
    expect(await texts(mine, newest, startAfter(first.docs[1]))).toEqual(['n1', 'n0']);
    expect(await texts(mine, where('linkedContentId', 'in', ['l1', 'l2']), newest)).toEqual([
      'n3',
      'n1',
      'n0',
    ]);
    expect(await texts(mine, where('createdAt', '<=', 1), newest)).toEqual(['n1', 'n0']);
    expect((await getCount(query(notes, mine, where('linkedContentId', '==', 'l2')))).data().count).toBe(2);

    // Lists the composite indexes that queries need. The one expected belongs to "mine" with
    // "newest": first the field compared for equality, then the sorted one in its direction.
    const { indexes } = await (await fetch(`${backend.url}/__demo/indexes`)).json();
    expect(indexes).toContainEqual({
      collectionGroup: 'notes',
      queryScope: 'COLLECTION',
      fields: [
        { fieldPath: 'profileId', order: 'ASCENDING' },
        { fieldPath: 'createdAt', order: 'DESCENDING' },
      ],
    });

    // Written straight into the store, past the access rules, and b before a, so that the order by
    // id below can't come from the order of writing.
    backend.store.set('goals/b', { linkedPillars: ['financial'] });
    backend.store.set('goals/a', { linkedPillars: ['physical', 'emotional'] });
    const goals = collection(db, 'goals');
    const ids = async (...parts: Parameters<typeof texts>) =>
      (await getDocs(query(goals, ...parts))).docs.map((each) => each.id);
    expect(await ids()).toEqual(['a', 'b']);
    expect(await ids(where('linkedPillars', 'array-contains', 'emotional'))).toEqual(['a']);
    // There is no goal c. An id without a document is left out and causes no error.
    expect(await ids(where(documentId(), 'in', ['b', 'c']))).toEqual(['b']);
  });

  it('keeps members apart', async () => {
    const { db, uid } = await nora();
    // The note really exists, so the refusals below are about its owner and not about a missing
    // document.
    const own = await addDoc(collection(db, 'notes'), note(uid, 'l1', 'mine'));
    const { auth, db: other } = client();
    await signInWithCredential(auth, google('member-new', 'iris.tavenor@example.com'));
    const iris = auth.currentUser!.uid;

    // The requests start while the array is built and run side by side. Queries that reach beyond
    // the member's own documents are refused as a whole, not cut down to the permitted ones. The
    // last entry carries Iris's own uid and is refused nevertheless.
    const tries: [string, Promise<unknown>][] = [
      ['a foreign note', getDoc(doc(other, own.path))],
      ['changing a foreign note', updateDoc(doc(other, own.path), { text: 'hers' })],
      ['taking a foreign note', updateDoc(doc(other, own.path), { profileId: iris })],
      ['deleting a foreign note', deleteDoc(doc(other, own.path))],
      ['all notes', getDocs(collection(other, 'notes'))],
      ['notes of another', getDocs(query(collection(other, 'notes'), where('profileId', '==', uid)))],
      ['a note in a foreign name', addDoc(collection(other, 'notes'), note(uid, 'l1', 'x'))],
      ['a foreign profile', getDoc(doc(other, `profiles/${uid}`))],
      ['all profiles', getDocs(collection(other, 'profiles'))],
      ['the journal of another', getDocs(collection(other, `profiles/${uid}/journaling`))],
      ['a foreign survey', setDoc(doc(other, `profiles/${uid}/surveys/a`), {})],
      ['the accounts', getDocs(collection(other, 'accounts'))],
      ['the secret', getDoc(doc(other, 'settings/secret'))],
      ['the catalogue, for writing', setDoc(doc(other, 'lessons/l1'), { title: 'x' })],
      ['a foreign reaction', getDoc(doc(other, `lessonReactions/l1_${uid}`))],
      ['plays', getDoc(doc(other, `dailySessionPlays/l1_${iris}_2027-01-01`))],
    ];
    // The label is compared along with the code, so a failure names the attempt.
    for (const [what, attempt] of tries)
      expect([what, await code(attempt)]).toEqual([what, 'permission-denied']);
    // The counterpart to the foreign reaction above: under her own uid the read is allowed and
    // simply finds nothing.
    expect((await getDoc(doc(other, `lessonReactions/l1_${iris}`))).exists()).toBe(false);
    // None of the attempts to change or delete the note has left a trace.
    expect((await getDoc(own)).data()?.text).toBe('mine');
  });

  it('lets no transaction write over what it has not read', async () => {
    const { db, uid } = await nora();
    // A second device of the same member, so both have the right to write and only the timing is
    // in question.
    const { auth, db: tablet } = client();
    await signInWithCredential(auth, google('member-established', 'nora.ellenby@example.com'));
    await setDoc(doc(db, 'notes/one'), note(uid, 'l1', ''));
    // Appends to the text that was read. If another write comes between reading and committing,
    // the commit has to fail, and the SDK then runs the function again with the newer text.
    const add = (from: typeof db, letter: string) =>
      runTransaction(from, async (transaction) => {
        const place = doc(from, 'notes/one');
        const { text } = (await transaction.get(place)).data() as { text: string };
        transaction.update(place, { text: text + letter });
      });
    await Promise.all([add(db, 'a'), add(tablet, 'b'), add(db, 'c')]);
    // Which transaction commits first is open, so the letters are sorted. A lost write would show
    // as a missing letter, for example "ac".
    expect([...backend.store.get<{ text: string }>('notes/one')!.text].sort().join('')).toBe('abc');
  });

  it('takes the same write again, also where changes are forbidden', async () => {
    const { db, uid } = await nora();
    const score = doc(db, 'lessonScoring/one');
    const play = { lessonId: 'l1', userId: uid, action: 'play', score: 1, createdAt: serverTimestamp() };
    // Put directly into the store, because members may not write to the catalogue.
    backend.store.set('lessons/l1', { title: 'One' });
    await setDoc(score, play);
    await setDoc(score, play);
    // The score was sent twice, as after a lost answer, and still counts as one play.
    expect(backend.store.get<{ plays: number }>('plays/l1')?.plays).toBe(1);
    // Only a repetition passes: a different score under the same id is a change.
    expect(await code(setDoc(score, { ...play, score: 5 }))).toBe('permission-denied');
    expect(await code(deleteDoc(score))).toBe('permission-denied');
    // Deleting what isn't there succeeds. Without code() around it, a refusal would fail the test.
    await deleteDoc(doc(db, 'notes/never-there'));
  });

  it('refuses a profile that the application could not read again', async () => {
    const { db, uid } = await nora();
    const profile = doc(db, `profiles/${uid}`);
    await setDoc(profile, { firstName: 'Nora', createdAt: 1 }, { merge: true });
    // Complete enough for a favourite, as the accepted update below shows, but refused as a
    // playback state.
    const state = {
      createdAt: 1,
      updatedAt: 1,
      linkedContentId: 'l',
      linkedContentType: 'lesson',
      linkedContentTitle: 'L',
    };
    // Each entry spoils one thing: a wrong type, an empty id or title, a field that members may
    // not set, or a number out of range.
    const wrong: object[] = [
      { createdAt: '1' },
      { firstName: 5 },
      { finishedLessons: 'l1' },
      { finishedLessons: [''] },
      { savedItemsSavedAt: { a: 'yesterday' } },
      { lessonPlaybackStates: [state] },
      { lessonFavorites: [{ ...state, linkedContentTitle: '' }] },
      { 'settings.autoplay': 'yes' },
      { appStoreReview: { count: 1, lastPromptAt: 5 } },
      { isTester: true },
      { stats: { dailyStreak: 400 } },
    ];
    for (const change of wrong)
      expect([change, await code(updateDoc(profile, change))]).toEqual([change, 'permission-denied']);
    // The dotted keys set single members of nested maps. This shows that the refusals above come
    // from the values, not from updating as such.
    await updateDoc(profile, {
      'onboarding.bg-amount': '100',
      'settings.autoplay': true,
      lessonFavorites: [state],
      country: 'Norway',
    });
    expect((await getDoc(profile)).data()).toMatchObject({
      onboarding: { 'bg-amount': '100' },
      country: 'Norway',
    });

    // Only the store can put learning paths there. The member may remove the field, but not
    // replace it, even with an empty list.
    backend.store.patch(`profiles/${uid}`, { learningPaths: [{ id: 'p' }] });
    expect(await code(updateDoc(profile, { learningPaths: [] }))).toBe('permission-denied');
    await updateDoc(profile, { learningPaths: deleteField() });
  });
});
