/** The squads of Kestrel Park, the default one first. */
export const SQUADS = ['First team', 'Under 23'] as const;

/**
 * Everybody in Kestrel Park except Mara: player id, first and last name, position, date of birth and squad. A member
 * without a squad has null, and 'wantsToJoin' stands for a player who has only asked to join.
 */
const PEOPLE = [
  [5201, 'Ruth', 'Calloway', 3, '1991-05-09', 'First team'],
  [5202, 'Aoife', 'Byrne', 1, '1998-11-02', 'First team'],
  [5203, 'Carla', 'Moreau', 2, '2001-01-27', 'First team'],
  [5204, 'Elin', 'Eriksen', 3, '1996-08-15', 'First team'],
  [5205, 'Freya', 'Hughes', 3, '2000-04-30', 'First team'],
  [5206, 'Hanna', 'Fischer', 4, '1999-12-11', 'First team'],
  [5207, 'Imani', 'Diallo', 6, '1997-03-22', 'First team'],
  [5208, 'Jana', 'Novak', 10, '2002-07-05', 'First team'],
  [5209, 'Leila', 'Okoro', 8, '2001-09-18', 'First team'],
  [5210, 'Nora', 'Walsh', 9, '1998-02-06', 'First team'],
  [5211, 'Olivia', 'Costa', 13, '2000-10-24', 'First team'],
  [5212, 'Saskia', 'Jansen', 12, '2003-06-13', 'First team'],
  [5213, 'Zoe', 'Adler', 11, '1999-01-31', 'First team'],
  [5214, 'Brid', 'Kelly', 1, '2004-03-19', 'Under 23'],
  [5215, 'Dana', 'Rossi', 2, '2005-05-28', 'Under 23'],
  [5216, 'Emi', 'Ito', 7, '2004-12-01', 'Under 23'],
  [5217, 'Greta', 'Holm', 4, '2006-02-14', 'Under 23'],
  [5218, 'Kezia', 'Grant', 10, '2005-08-08', 'Under 23'],
  [5219, 'Marta', 'Garcia', 13, '2004-09-26', 'Under 23'],
  [5220, 'Paula', 'Reyes', 11, '2006-01-17', 'Under 23'],
  [5221, 'Thea', 'Lund', 3, '2005-11-03', 'Under 23'],
  [5222, 'Una', 'Brady', 8, '2003-04-07', null],
  [5223, 'Vera', 'Petrov', 6, '2002-10-12', 'wantsToJoin'],
] as const;

export const teammates = PEOPLE.map(([playerId, firstName, lastName, subPositionId, bornOn, squad]) => ({
  userId: playerId - 1000,
  playerId,
  firstName,
  lastName,
  subPositionId,
  bornAt: Date.parse(bornOn),
  squad,
}));
