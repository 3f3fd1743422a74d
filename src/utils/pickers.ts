import { Keyboard } from 'react-native';

import type { NamedOption } from '@/models/AppendInfo';
import type { Choice, ShoeSizeRow } from '@/models/Choice';

import { NavigationServices, type OpenScreen } from './NavigationServices';

export const openPicker: OpenScreen = (...args) => {
  Keyboard.dismiss();
  NavigationServices.navigate(...args);
};

export const toOption = ({ id, name }: Choice): NamedOption => ({ id: Number(id), name });

/** A shoe size is named by the first column of its row. */
export const toSizeOption = ({ id, name }: ShoeSizeRow) => toOption({ id, name: [name].flat()[0] ?? '' });
