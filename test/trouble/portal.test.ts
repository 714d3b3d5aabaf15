/*
 * Tests one address for each type of page in `routes`, cut before its first parameter: `/a/:id`
 * becomes `/a`. Of several addresses the last one stays.
 */
import { isValidElement } from 'react';
import { routes } from '../../host/portal/routes';
import { portalPage } from './places';
import { testPlaces } from './testPlaces';

/** Some pages stand at several addresses. */
const paths = new Map(
  routes.map(({ path, page }) => [isValidElement(page) && page.type, path.replace(/\/:.*/, '')]),
).values();

// Under `/funding`, signing out is a fault even when tokens are refused.
testPlaces(
  Object.fromEntries([...paths].map((path) => [path, portalPage(path, { signsOut: !path.startsWith('/funding') })])),
);
