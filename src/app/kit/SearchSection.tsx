/*
 * Shows the header in its search modes, and a text input that reacts to a trigger character.
 * SearchHeader keeps the typed text apart from the submitted text, so it is visible when a search
 * was actually made. Hashtags goes through the whole suggestion cycle: typing after "#" reports a
 * word, a suggestion appears, and pressing it writes the tag back through the input's ref.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { Header as CommonHeader, TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { type CommonHeaderProps } from '@/components/headers/CommonHeader';
import { TriggerInput, type TriggerInputHandle } from '@/components/inputs/TriggerInput';
import { AppSpaces } from '@/theme/sizes';

import { Sample, Samples } from './Sample';

/**
 * The caller's props are spread last, so a sample can replace the handlers as well as add options.
 * Each use has its own state, so the headers on the page don't affect one another.
 */
function SearchHeader(props: CommonHeaderProps) {
  const [text, setText] = useState('');
  // Changes only through onSearchKey, not while typing.
  const [searched, setSearched] = useState('');
  // The double negation turns the empty string into false. Without it the empty string itself
  // would become a child of View, and React Native expects text to be inside Text.
  return (
    <View style={{ marginHorizontal: -AppSpaces.S16 }}>
      <CommonHeader isShadow keySearching={text} onChangeText={setText} onSearchKey={setSearched} {...props} />
      {!!searched && <Text style={{ padding: AppSpaces.S16 }}>Tìm: {searched}</Text>}
    </View>
  );
}

function Hashtags() {
  const input = useRef<TriggerInputHandle>(null);
  // The word reported by the input; undefined hides the suggestion.
  const [word, setWord] = useState<string>();
  // The text is replaced first and awaited, then the suggestion is hidden, and focus returns last
  // so that typing can go on after the tag. The trailing space in the inserted text ends the
  // hashtag, so the next letters start a new word.
  const choose = async () => {
    await input.current?.onSetTriggerdText('#giày_da ');
    setWord(undefined);
    input.current?.focus();
  };
  return (
    <>
      <TriggerInput
        ref={input}
        trigger="#"
        onTriggered={setWord}
        placeholder="Gõ #giay"
        showClearButton
        borderWhenFocus
      />
      {word && (
        <TouchableDebounce onPress={choose}>
          <Text>{word}: chọn #giày_da</Text>
        </TouchableDebounce>
      )}
    </>
  );
}

export default function SearchSection() {
  return (
    <Samples>
      <Sample name="isSearch: a plain field">
        <SearchHeader isSearch />
      </Sample>
      <Sample name="isSearch with triggerInput: expands in use; the area and distance">
        <SearchHeader
          isSearch
          triggerInput
          trigger="#"
          position={{ areaText: 'Phường Ô Chợ Dừa, Đống Đa' }}
          distance={5}
          right={[{ id: 1, isIcon: true, nameIcon: 'notifications', accessibilityLabel: 'Thông báo' }]}
        />
        <SearchHeader isSearch distance="MAXIMUM" />
      </Sample>
      <Sample name="isSearchAnimation: the title after the icon, before it, with triggerInput">
        <SearchHeader isSearchAnimation title="Người theo dõi" placeholderSearch="Tìm theo tên" />
        <SearchHeader
          isSearchAnimation
          isTitleLeftInCaseSearchAnimation
          title="Danh bạ"
          placeholderSearch="Tìm theo tên"
        />
        <SearchHeader isSearchAnimation triggerInput title="Hội nhóm" placeholderSearch="Tìm hội nhóm" />
      </Sample>
      <Sample name="TriggerInput">
        <Hashtags />
      </Sample>
    </Samples>
  );
}
