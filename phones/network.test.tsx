import { device, launch, setUpPhone } from './phone';

setUpPhone();

// iOS opens no window while another is still closing.
it('opens one window after another: what to write, where, and changes to it', async () => {
  const app = await launch();
  await app.signInByGoogle('Nora Ellenby');
  await app.press('Network');
  await app.see(/^Good morning/);
  await app.press('Create');
  await app.press('Poll');
  await app.see('Post To');
  await app.press('Close');

  await app.press('Create');
  await app.press('Post');
  await app.see('Post To');
  await app.press(/^Morning Momentum/);
  await app.type('Add a title...', 'Out early');
  await app.type("What's going on...", 'Fog over the river');
  await app.press('Photo');
  // Only the picture itself goes up, in a form that everybody can see.
  await app.patiently(() => expect(device.sent).toHaveLength(1));
  expect(device.sent[0].toString('latin1')).toMatch(/^\xff\xd8(?!.*Exif)/s);
  await app.press('Post');

  await app.press('0 comments');
  await app.press('Post menu');
  await app.press(/Edit Post/);
  await app.type("What's going on...?", 'Fog over the lake');
  await app.press('Save');
  await app.see('Fog over the lake');

  await app.type('Say something valuable...', 'Great reminder');
  await app.press('Post');
  await app.press('Comment menu');
  await app.press(/Edit Comment/);
  await app.type("What's going on...", 'A great reminder');
  await app.press('Save');
  await app.see('A great reminder');
});
