import { RozadMyCommunitiesComponent } from './RozadMyCommunitiesComponent';
import { PageTop } from './PageTop';

export default function MyCommunityScreen() {
  return (
    <PageTop>
      <RozadMyCommunitiesComponent />
    </PageTop>
  );
}
