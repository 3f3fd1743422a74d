/*
 * Shows how people and pictures are presented: avatars, thumbnails, stacked faces, name cards,
 * ratings and spinners. Image links are built once at module level from file names and then reused
 * across the samples. Missing sources, broken links and long names are mixed in with ordinary data
 * to bring out the fallbacks. One flag lets a broken picture be repaired while its component stays
 * mounted.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Avatar, Button, Spinner, StackUpAvatars, Thumbnail, UserNameCard, UserRating } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';
import { showToastEx } from '@/utils/showToastEx';

import { Sample, Samples } from './Sample';

/**
 * The const assertion keeps values such as 'row' as literal types; widened to string, they would
 * not be accepted as a View style.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;
/**
 * Serves as both name and subtitle in one card, so both lines are tested for overflow at once.
 */
const LONG_TEXT = 'Công Tằng Tôn Nữ Ngọc Ẩn, tiệm đồ cũ Ổ Ữ Ệ phường Ô Chợ Dừa';

const link = (name: string) => convertImageNameToLinkImage(name, AWS_IMAGE_FOLDERS.sm);
/**
 * The index becomes the room number in the file name: the first entry gives face-room0_1f469.jpg
 * and the last face-room4_1f467.jpg. Reordering the codes therefore changes the file names, not
 * just the order of the faces.
 */
const faces = ['1f469', '1f474', '1f475', '1f9d4', '1f467'].map((face, room) => link(`face-room${room}_${face}.jpg`));
const sofa = link('front-room1_1f6cb-fe0f.jpg');
/**
 * The broken samples depend on no picture being available under this name.
 */
const broken = link('gone.jpg');

/**
 * Shared press handler; the toast shows that the stack or the name card reacted.
 */
const greet = () => showToastEx('Xin chào!');

export default function PeopleSection() {
  // Starts true so that the failed state is seen first. The button flips it both ways.
  const [isBroken, setIsBroken] = useState(true);
  // In the broken-link sample only the uri changes, not the element, so React keeps the same
  // Avatar and Thumbnail. This shows whether they leave their failed state when a new source
  // arrives. In the stacks, faces has five entries: the first relies on the default limit, while
  // max={5} lets them all through. The assertion on faces[2] holds because the list has more than
  // three entries.
  return (
    <Samples>
      <Sample name="Avatar: small, normal, large, 88, square, none">
        <View style={row}>
          <Avatar source={{ uri: faces[0] }} size="small" />
          <Avatar source={{ uri: faces[1] }} />
          <Avatar source={{ uri: faces[2] }} size="large" />
          <Avatar source={{ uri: faces[3] }} size={88} />
          <Avatar source={{ uri: faces[4] }} rounded={false} />
          <Avatar />
        </View>
      </Sample>
      <Sample name="Thumbnail: a link, its own shape, the app's picture, none">
        <View style={row}>
          <Thumbnail source={{ uri: sofa }} />
          <Thumbnail source={{ uri: sofa }} width={56} height={70} borderRadius={16} />
          <Thumbnail source={ImagesPNG.logo} resizeMode="contain" />
          <Thumbnail width={100} height={125} />
          <Thumbnail width={24} height={24} />
        </View>
      </Sample>
      <Sample name="A broken link, until it is fixed">
        <View style={row}>
          <Avatar source={{ uri: isBroken ? broken : faces[0] }} size="large" />
          <Thumbnail source={{ uri: isBroken ? broken : sofa }} width={56} height={56} />
          <Button title={isBroken ? 'Sửa' : 'Làm hỏng'} height="32" onPress={() => setIsBroken(!isBroken)} />
        </View>
      </Sample>
      <Sample name="StackUpAvatars: four at most, pressable, larger">
        <View style={row}>
          <StackUpAvatars avatars={faces} />
          <StackUpAvatars avatars={[faces[2]!, broken]} onPress={greet} />
          <StackUpAvatars avatars={faces} max={5} size={40} />
        </View>
      </Sample>
      <Sample name="UserNameCard: large, normal, small; a long name; no picture">
        <UserNameCard
          avatar={faces[0]}
          name="Nguyễn Thị Thu Hà"
          subContent={{ rating: 4.96, numberOfRate: 12 }}
          size="large"
          onIdPress={greet}
        />
        <UserNameCard avatar={faces[3]} name={LONG_TEXT} subContent={LONG_TEXT} onIdPress={greet} />
        <UserNameCard name="Ổ Ữ Ệ" subContent="3 giờ trước" size="small" />
        <View style={{ backgroundColor: AppColors.black, padding: 12 }}>
          <UserNameCard
            avatar={faces[4]}
            name="Trần Minh Quân"
            subContent={{ rating: 4, numberOfRate: 1234 }}
            nameStyle={{ color: AppColors.white }}
          />
        </View>
      </Sample>
      <Sample name="UserRating, Spinner">
        <View style={row}>
          <UserRating rating={4.96} numbersOfRate={12} />
          <UserRating rating={5} />
          <Spinner />
          <Spinner size="large" color={AppColors.primary_pink} />
        </View>
      </Sample>
    </Samples>
  );
}
