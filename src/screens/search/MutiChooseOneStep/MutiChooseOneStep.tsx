/*
 * Offers a list of options with checkboxes and returns the ticked ones when the user finishes. The
 * caller's selection is shown until the first press, after which a local copy tied to that
 * selection takes over. The back arrow leaves without reporting anything.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CheckCircle } from '@/components/choices/CheckCircle';
import { ChoiceList } from '@/components/choices/ChoiceList';
import { ChoiceRow } from '@/components/choices/ChoiceRow';
import { PickerPage } from '@/components/choices/PickerPage';
import { Back, Button, NavigationMountedView } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { Choice } from '@/models/Choice';
import { AppSpaces } from '@/theme/sizes';

/**
 * Ids are compared as strings, so 7 and "7" count as the same option.
 */
const isSame = (one: Choice, other: Choice) => String(one.id) === String(other.id);

/** Ticks any number of options, or only shows them. */
export function MutiChooseOneStep() {
  const { data, choose, title, isView, onCallBack } = useParams<'MutiChooseOneStep'>();
  const leave = useLeave();
  // Edits are dropped when the caller passes another selection.
  const [edit, setEdit] = useState<{ base?: Choice[]; ticked: Choice[] }>();
  // The comparison is by reference: a new array with equal contents also counts as another
  // selection.
  const ticked = edit && edit.base === choose ? edit.ticked : choose;

  const isTicked = (option: Choice) => !!ticked?.some(other => isSame(option, other));
  const toggle = (option: Choice) =>
    setEdit(latest => {
      // Works from the latest state instead of the rendered one, so two quick presses both take
      // effect.
      const before = (latest && latest.base === choose ? latest.ticked : choose) ?? [];
      const others = before.filter(other => !isSame(option, other));
      // A shorter list means the option was ticked: from 1 and 2, pressing 2 leaves 1. Pressing 3
      // removes nothing, so it is appended and the order of ticking is kept.
      return { base: choose, ticked: others.length < before.length ? others : [...before, option] };
    });

  // Reports undefined if there was no selection and nothing was pressed, but an empty array once
  // all ticks have been removed. In view mode the caller's own selection goes back unchanged.
  const finish = () => {
    onCallBack?.(ticked);
    leave();
  };

  return (
    <PickerPage title={title} leftComponent={<Back onPress={leave} />}>
      <NavigationMountedView style={styles.body}>
        <ChoiceList
          data={data}
          renderChoice={option => (
            <ChoiceRow
              key={option.id}
              name={option.name}
              description={option.des}
              role="checkbox"
              isChosen={isTicked(option)}
              isHighlighted={false}
              mark={<CheckCircle isChecked={isTicked(option)} />}
              onPress={isView ? undefined : () => toggle(option)}
            />
          )}
        />
        <Button title="Xong" buttonStyle={styles.done} onPress={finish} />
      </NavigationMountedView>
    </PickerPage>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 }, done: { margin: AppSpaces.S16 } });
