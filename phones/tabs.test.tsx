import { launch, setUpPhone } from './phone';
import { textsOutside } from './textsOutside';

setUpPhone();

it('shows every tab, the network and the older interface', async () => {
  const app = await launch();
  await app.signIn();
  const visit = async (tab: string, text: string | RegExp) => {
    await app.press(tab);
    await app.see(text);
    expect([tab, textsOutside(app.screen.toJSON())]).toEqual([tab, []]);
  };
  await visit('Paths', 'All paths');
  await visit('Mentors', 'Trending right now');
  await visit('Journal', 'DAILY JOURNAL');
  await visit('Network', /^Good morning/);

  await app.openOlderTabs();
  await app.see('For Felix');
  await visit('Experts', 'Trending mentors');
  await visit('Library', 'One for every pillar');
});
