import { isValidElement } from 'react';
import { routes } from '../../host/portal/routes';
import { createPortalPage } from './testedPages';
import { defineOutageTests } from './defineOutageTests';

/** Some pages have several paths, and only one of them is tested. */
const paths = new Map(
  routes.map(({ path, page }) => [isValidElement(page) && page.type, path.replace(/\/:.*/, '')]),
).values();

defineOutageTests(
  Object.fromEntries(
    [...paths].map((path) => [path, createPortalPage(path, { signsOut: !path.startsWith('/funding') })]),
  ),
);
