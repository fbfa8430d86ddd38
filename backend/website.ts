/** The maker's web pages, as far as the application opens them: in a hosted build they come from the real site. */
import type { ServerResponse } from 'http';

import { HttpError } from './http';

/**
 * Both strings are set between tags exactly as they stand, so a "<" in either would be read as
 * markup.
 */
type Section = [heading: string, text: string];

/**
 * The keys are the names that answerPage looks up, without a slash at either end. A new entry is
 * enough to make a new page, and its sections appear in the order of the array.
 */
const pages: Record<string, { title: string; sections: Section[] }> = {
  'privacy-policy': {
    title: 'Privacy Policy',
    sections: [
      [
        'What we keep',
        'Your name and e-mail, what you listened to and how far, your journal, your notes and your answers. They are kept so that every device of yours shows the same.',
      ],
      [
        'Who sees it',
        'Journal, notes and answers are yours alone. In the network others see your name, your picture and what you post.',
      ],
      [
        'What you can do',
        'You can change your details at any time. Deleting your account in the settings removes everything that belongs to it.',
      ],
      [
        'On this machine',
        'You are using the local backend: nothing leaves this machine, and resetting the demo world deletes it all.',
      ],
    ],
  },
  'terms-of-use': {
    title: 'Terms & Conditions',
    sections: [
      [
        'Your account',
        'One person, one account. Keep your password to yourself, and tell us when somebody else knows it.',
      ],
      [
        'The sessions',
        'Sessions and courses are for your own use. Share a link with whom you like, but not the recordings.',
      ],
      ['The network', 'Be kind. Posts that hurt people are removed, and so, if it goes on, is the account.'],
      [
        'No advice',
        'What mentors say about money, health or work is their experience. Decisions remain yours, and a doctor remains a doctor.',
      ],
    ],
  },
  'founder-diagnostic': {
    title: 'Founder Diagnostic',
    sections: [
      [
        'The complete picture',
        'The five pillars in the application take ten minutes. The founder diagnostic takes an hour, and ends with a conversation.',
      ],
      ['On this machine', 'The local backend has no founder diagnostic. In a hosted build it begins here.'],
    ],
  },
  contact: {
    title: 'Help and Support',
    sections: [
      [
        'A session does not play',
        'Check your connection, then open the session again. Downloaded sessions play without one.',
      ],
      ['I forgot my password', 'Choose “Log in”, then “Forgot password?”. We send you a link for a new one.'],
      [
        'I signed up with another method',
        'Sign in the way you did the first time. After that you can link Google or Facebook to the same account.',
      ],
    ],
  },
  download: {
    title: 'Get Kelo',
    sections: [['On this machine', 'In a hosted build this page leads to the stores.']],
  },
  faq: {
    title: 'Frequently asked questions',
    sections: [
      ['How long is a session?', 'Most take five to fifteen minutes.'],
      ['What are the five pillars?', 'Financial, emotional, intellectual, relationship and physical growth.'],
      ['When does my week begin?', 'On Monday.'],
    ],
  },
};

/**
 * This goes into the head of each page, so a page needs no second request for its style. The dark
 * colours must come after the light ones: both rules weigh the same, and the later one wins.
 */
const look = `
  :root { color-scheme: light dark }
  body { max-width: 40rem; margin: 0 auto; padding: 2rem 1.5rem 4rem; font: 1rem/1.6 system-ui, sans-serif;
    color: #16202c; background: #fff }
  h1 { font-size: 1.6rem; line-height: 1.25 } h2 { margin: 2rem 0 .3rem; font-size: 1.05rem } p { margin: 0 }
  @media (prefers-color-scheme: dark) { body { color: #dbe4ee; background: #0a1420 } }`;

/**
 * Looks up the page, builds its sections and sends everything in one piece. An unknown name ends
 * in an exception instead of an answer, so the caller has to turn that into a response.
 */
export function answerPage(response: ServerResponse, path: string) {
  // Takes off one slash at the end, so "faq/" and "faq" give the same page, while "faq//" becomes
  // "faq/" and isn't found.
  const name = path.replace(/\/$/, '');
  // A plain lookup would also find what objects inherit: "constructor" would give a function
  // instead of undefined.
  const page = Object.hasOwn(pages, name) ? pages[name] : undefined;
  // Thrown before writeHead, so no status or header has been sent yet and an error can still be
  // answered.
  if (!page) throw new HttpError(404, 'There is no such page');
  // Without the empty separator, the array would be put into the page with commas between the
  // sections.
  const text = page.sections.map(([heading, words]) => `<h2>${heading}</h2><p>${words}</p>`).join('');
  // The charset matters because the texts hold curly quotes. The replacement runs over the
  // finished page, so "Terms & Conditions" is escaped in the title and in the heading alike. It
  // asks for a blank on both sides and thus leaves entities like "&amp;" alone.
  response
    .writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    .end(
      `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${page.title}</title><style>${look}</style><h1>${page.title}</h1>${text}`.replaceAll(
        ' & ',
        ' &amp; ',
      ),
    );
}
