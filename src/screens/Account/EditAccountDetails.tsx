/*
 * Shows the form for the member's details, or an activity indicator as long as there is no
 * profile.
 */
import { use } from 'react';

import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { ContentListActivityIndicator } from '@/components/states/indicators';
import { ProfileContext } from '@/contexts/ProfileContext';
import { AccountForm } from './AccountForm';

/**
 * The key makes React build a new form when the profile's id changes, so no state inside it
 * carries over to another member.
 */
export default function EditAccountDetails() {
  const { currentProfile } = use(ProfileContext);
  return (
    <ProjectScreenContainer title="Edit account details" hasSimpleBack>
      {currentProfile ? <AccountForm key={currentProfile.id} /> : <ContentListActivityIndicator />}
    </ProjectScreenContainer>
  );
}
