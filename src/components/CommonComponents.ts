export { CommonHeader } from './headers/CommonHeader';
export { EmptyList } from './feedback/EmptyList';
export { FadeInView } from './layout/FadeInView';
export { ListDataHeaderComponent } from './lists/ListDataHeaderComponent';
export { Loading } from './feedback/Loading';
export { ShowError } from './feedback/ShowError';
export { SwitchView } from './choices/SwitchView';
export { TextInputWrapFont as TextInput } from './inputs/TextInputWrapFont';
export { TouchableDebounce } from './buttons/TouchableDebounce';
