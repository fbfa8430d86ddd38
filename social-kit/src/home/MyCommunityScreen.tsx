/*
 * Shows the member's communities as a screen, with the component's default wildcard ids.
 */
import { PageTop } from './PageTop';
import { RozadMyCommunitiesComponent } from './RozadMyCommunitiesComponent';

export default function MyCommunityScreen() {
  return (
    <PageTop>
      <RozadMyCommunitiesComponent />
    </PageTop>
  );
}
