import { combineReducers } from 'redux';

import { AuthPersistent } from './AuthPersistent/reducer';
import { CategoryList } from './CategoryList/reducer';
import { MyProfile } from './MyProfile/reducer';
import { savedTogether } from './savedTogether';
import { slice } from './slice';

export const rootReducer = savedTogether(
  combineReducers({
    AuthPersistent: slice(AuthPersistent, { record: 'AuthPersistent', isSecret: true }),
    CategoryList: slice(CategoryList, { record: 'CategoryListPersistent', staysAfterSignOut: true }),
    MyProfile: slice(MyProfile, { record: 'MyProfile', only: ['userProfile', 'locales', 'usingLocaleMode'] }),
  }),
);
