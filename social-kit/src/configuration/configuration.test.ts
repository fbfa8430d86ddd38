/*
 * Checks the validator and the entry lookup against the application's real configuration, so a
 * change to that configuration can fail these tests too. The refused cases each spoil one part of
 * it, and the complaint is read from what reaches `console.warn`.
 */
import { socialKitConfig } from '../../../src/providers/RozadProvider/socialKitConfig';
import { createConfigValue } from './ConfigProvider';
import { defaultUiKitConfig } from './defaultUiKitConfig';
import { useValidateConfig as isValid } from './useValidateConfig';

const complaints = jest.spyOn(console, 'warn').mockImplementation(() => {});
// Without this, a case could pass on the complaint of the one before it.
afterEach(() => complaints.mockClear());

const { dark, light } = socialKitConfig.theme;
const { alert_color: _, ...noAlert } = dark;
const { '*/*/close_button': __, ...noClose } = socialKitConfig.customizations;

it.each([
  [{}, ''],
  [{ preferred_theme: 'blue' }, 'preferred_theme'],
  [{ theme: { light } }, 'IConfigRaw'],
  [{ theme: { light, dark: noAlert } }, 'ITheme'],
  [{ excludes: 'all' }, 'excluded'],
  [{ customizations: noClose }, 'customizations'],
])('the configuration with %j is refused for its %s', (changes, complaint) => {
  // The empty complaint marks the accepted case. Its second check holds for any output, since
  // every string contains the empty one.
  expect(isValid({ ...socialKitConfig, ...changes } as never)).toBe(!complaint);
  expect(complaints.mock.calls.flat().join()).toContain(complaint);
});

it.each([
  [['social_home_page', 'post_content', 'moderator_badge'], 'Moderator'],
  [['social_home_page', '*', 'explore_button'], 'Explore'],
  [['social_global_search_page', 'top_search_bar', '*'], undefined],
  [['*', '*', 'expert_badge'], undefined],
  [['social_home_page', undefined, 'explore_button'], 'Explore'],
])('finds the closest entry for %j', ([page, component, element], text) => {
  expect(createConfigValue(socialKitConfig).getUiKitConfig({ page, component, element })?.text).toBe(text);
});

it('falls back on the kit’s words, not on its entries', () => {
  const value = createConfigValue({
    ...socialKitConfig,
    terminology: { community: '', communities: '', member: '' },
  });
  expect(value.terminology).toEqual(defaultUiKitConfig.terminology);
  // An entry that the application lacks stays undefined in `getConfig`; the kit's entries have to
  // be asked for by `getDefaultConfig`.
  expect(value.getConfig('social_home_page/*/timestamp')).toBeUndefined();
  expect(value.getDefaultConfig('*/post_content/expert_badge')?.text).toBe('Expert');
});
