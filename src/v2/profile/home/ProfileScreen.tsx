import { Pressable, View } from 'react-native';
import { TopBar } from '@/v2/profile/TopBar';
import { GearIcon } from '@/v2/theme/icons/ProfileIcons';

export function ProfileScreen({ onBack, onPressGear }: any) {
  return (
    <View>
      <TopBar
        title="Your progress"
        onBack={onBack}
        action={
          <Pressable role="button" aria-label="Settings" onPress={onPressGear}>
            <GearIcon color="#888" />
          </Pressable>
        }
      />
    </View>
  );
}
