import { View } from 'react-native';

import { useLeave } from '@/hooks/navigation/useLeave';
import { FormSheet } from '@/platform/formSheet/FormSheet';
import { AppSpaces } from '@/theme/sizes';

import { VoicePitchIntro } from '../parts/voice/AudioShoudKnow';

/** For links and push messages; the posting form opens the same content in a sheet of its own. */
export function AudioShoudKnowScreen() {
  const leave = useLeave();
  return (
    <FormSheet>
      <View style={{ paddingTop: AppSpaces.S16 }}>
        <VoicePitchIntro onClose={leave} />
      </View>
    </FormSheet>
  );
}
