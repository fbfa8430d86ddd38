import type { BuildWorld } from '../types';

/** The people of the demo world, until the whole of it stands here. */
export const buildWorld: BuildWorld = () => ({
  people: [
    {
      key: 'member-established',
      name: 'Nora Ellenby',
      email: 'nora.ellenby@example.com',
      provider: 'google.com',
      hasAccount: true,
    },
    {
      key: 'member-new',
      name: 'Iris Tavenor',
      email: 'iris.tavenor@example.com',
      provider: 'google.com',
      hasAccount: true,
    },
    {
      key: 'member-paths',
      name: 'Felix Amberdon',
      email: 'felix.amberdon@example.com',
      provider: 'password',
      hasAccount: true,
    },
  ],
  documents: {},
  records: {},
  social: {},
});
