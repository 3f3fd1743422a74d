/*
 * Lets the user choose one gift card from a row of tilted squares separated by dots. The choice is
 * held by the caller: a press hands the whole card to `onChange`, and the mark moves once a new
 * `chosenId` comes back. Colours and pictures come from the campaign's data.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon } from '@/components/DesignKit';
import type { GiftCardTheme } from '@/models/GiftCampaign';
import { AppSpaces } from '@/theme/sizes';

import { FittedPicture } from '../parts/gift/FittedPicture';

/**
 * Without a `chosenId`, or with one that no card has, nothing is marked. Card ids must be unique,
 * since they serve as keys and decide the mark.
 */
interface GiftCardPickerProps {
  arrayData: GiftCardTheme[];
  chosenId?: number;
  primaryColor?: string;
  onChange: (card: GiftCardTheme) => void;
}

/** The campaign's cards in a row, as diamonds. */
export const GiftCardPicker = ({ arrayData, chosenId, primaryColor, onChange }: GiftCardPickerProps) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {arrayData.map((card, index) => (
      <Fragment key={card.id}>
        {index > 0 && <View style={[styles.dot, { backgroundColor: primaryColor }]} />}
        <GiftCardOption
          data={card}
          isCheck={card.id === chosenId}
          label={`Thiệp ${index + 1}`}
          onChange={() => onChange(card)}
        />
      </Fragment>
    ))}
  </View>
);

interface GiftCardOptionProps {
  data: GiftCardTheme;
  isCheck: boolean;
  label: string;
  onChange: () => void;
}

/**
 * The layers are drawn in order: diamond, picture, then for the chosen card a second diamond and
 * the check icon. That second diamond lies over the picture, so `bgColorCheck` decides how much of
 * it still shows through.
 */
const GiftCardOption = ({ data, isCheck, label, onChange }: GiftCardOptionProps) => (
  <TouchableDebounce
    accessibilityLabel={label}
    accessibilityRole="radio"
    aria-checked={isCheck}
    style={styles.option}
    onPress={onChange}
  >
    <View style={[styles.diamond, { backgroundColor: data.bgColor, borderColor: data.borderColor }]} />
    <FittedPicture uri={data.imgCenter} box={CHOICE_BOX} />
    {isCheck && (
      <>
        <View style={[styles.diamond, { backgroundColor: data.bgColorCheck, borderColor: data.borderColorCheck }]} />
        <Icon icon="check_circle" color={data.checkTinColor} style={styles.check} />
      </>
    )}
  </TouchableDebounce>
);

/**
 * Shared by the picture and the touchable, so both keep the same size. It must stand above
 * `styles`, which spreads it while the module loads.
 */
const CHOICE_BOX = { width: AppSpaces.S44, height: AppSpaces.S44 };

/**
 * The rotation doesn't change the layout, so the corners reach outside the option: a square with a
 * side of 44 is about 62 across when tilted, some 9 more on either side. The dots' margins leave
 * room for that.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
  dot: { borderRadius: AppSpaces.S4, height: AppSpaces.S8, marginHorizontal: AppSpaces.S16, width: AppSpaces.S8 },
  option: { ...CHOICE_BOX, alignItems: 'center', justifyContent: 'center' },
  diamond: { ...StyleSheet.absoluteFill, borderWidth: 2, transform: [{ rotate: '45deg' }] },
  check: { position: 'absolute' },
});
