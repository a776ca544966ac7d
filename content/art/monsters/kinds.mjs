// Every kind of monster by its id: body (S snuffling, M moth, R rootback, C captain, B boss, W world boss), element, and the chapter where
// it lives.
const KINDS = `
2001 S none 1, 2002 M none 1, 2003 R earth 1, 2004 S earth 2, 2005 M earth 2, 2006 R earth 2, 2007 S fire 3, 2008 M fire 3, 2009 R fire 3,
2010 S water 4, 2011 M water 4, 2012 R water 4, 2013 S air 5, 2014 M air 5, 2015 S water 6, 2016 R water 6, 2017 S fire 7, 2018 R fire 7,
2019 S water 8, 2020 M air 8, 2021 S earth 9, 2022 M earth 9, 2023 S none 10, 2024 M none 10,
2101 C none 1, 2102 C earth 2, 2103 C fire 3, 2104 C water 4, 2105 C air 5, 2106 C water 6, 2107 C fire 7, 2108 C water 8, 2109 C earth 9, 2110 C none 10,
2201 B earth 1, 2202 B earth 2, 2203 B fire 3, 2204 B water 4, 2205 B air 5, 2206 B water 6, 2207 B fire 7, 2208 B water 8, 2209 B earth 9, 2210 B none 10,
2301 W none 0, 2302 W fire 0`;
export const MONSTERS = Object.fromEntries(
    KINDS.split(',').map(s => s.trim().split(' ')).map(([id, body, element, home]) => [id, {body, element, home: +home}]));
export const figureOf = id => MONSTERS[id].body === 'W' ? 'boss_bushel_' + MONSTERS[id].element : 'mon_' + id;
