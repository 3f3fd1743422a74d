/*
 * Shows the options from the route parameters as a radio list and hands the pressed one to the
 * callback of the screen that asked. The screen keeps no selection of its own: the mark follows
 * the `choose` parameter, and a press goes through usePick, which holds the callback and the
 * delay.
 */
import { StyleSheet } from 'react-native';

import { ChoiceList } from '@/components/choices/ChoiceList';
import { ChoiceRow } from '@/components/choices/ChoiceRow';
import { PickerPage } from '@/components/choices/PickerPage';
import { Close, NavigationMountedView, RadioButton } from '@/components/DesignKit';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { usePick } from '@/hooks/navigation/usePick';

const CALLBACK_DELAY_MS = 250;

/** Picks one option of a list, or only shows the list. */
export function ChooseOneStep() {
  const { data, choose, title, isView, onCallBack } = useParams<'ChooseOneStep'>();
  const leave = useLeave();
  const pick = usePick(onCallBack, CALLBACK_DELAY_MS);

  // With `isView` set the rows get no press handler, so the current choice stays visible but can't
  // be changed.
  return (
    <PickerPage title={title} rightComponent={<Close onPress={leave} />}>
      <NavigationMountedView style={styles.body}>
        <ChoiceList
          data={data}
          renderChoice={choice => {
            // Compared by id, because `choose` may be another object than the one in the list. The
            // ids are the React keys too and must differ.
            const isChosen = !!choose && choice.id === choose.id;
            return (
              <ChoiceRow
                key={choice.id}
                name={choice.name}
                description={choice.des}
                role="radio"
                isChosen={isChosen}
                mark={<RadioButton accessibilityLabel="" checked={isChosen} />}
                onPress={isView ? undefined : () => pick(choice)}
              />
            );
          }}
        />
      </NavigationMountedView>
    </PickerPage>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
