BEGIN TRANSACTION;
CREATE TABLE accounts (user_id VARCHAR(36) PRIMARY KEY, content TEXT NOT NULL);
INSERT INTO "accounts" VALUES('00000000-0000-0000-0000-00000000000a','{"Id":"00000000-0000-0000-0000-00000000000a","Created":1798334523,"Updated":1798334525,"LastActive":1798334525,"UtcOffset":0,"ZarnokIds":[],"Profile":{"display_name":"Ann","points":0,"position_in_ranking":0,"subscription_type":"NO_SUB","online":false,"last_active_unix":0},"Client":{},"PasswordTries":[]}');
CREATE TABLE event_entries (
    round_id VARCHAR(128) NOT NULL, user_id VARCHAR(36) NOT NULL, feature_id VARCHAR(128) NOT NULL,
    start_time BIGINT NOT NULL, end_time BIGINT NOT NULL, league INTEGER NOT NULL, group_number INTEGER NOT NULL,
    score BIGINT NOT NULL, scored_at BIGINT NOT NULL, collected INTEGER NOT NULL, PRIMARY KEY (round_id, user_id));
CREATE TABLE gift_claims (
    user_id VARCHAR(36) NOT NULL, gift_id VARCHAR(64) NOT NULL, claimed BIGINT NOT NULL, token_hash VARCHAR(64) NOT NULL,
    PRIMARY KEY (user_id, gift_id));
CREATE TABLE gifts (
    id VARCHAR(64) PRIMARY KEY, recipient VARCHAR(36) NOT NULL, message TEXT NOT NULL, items TEXT NOT NULL, sent BIGINT NOT NULL);
CREATE TABLE guild_players (
    user_id VARCHAR(36) PRIMARY KEY, guild_id VARCHAR(16) NOT NULL, last_active BIGINT NOT NULL, content TEXT NOT NULL);
INSERT INTO "guild_players" VALUES('00000000-0000-0000-0000-00000000000a','7UA5KB7V',1798334525,'{"UserId":"00000000-0000-0000-0000-00000000000a","GuildId":"7UA5KB7V","Role":"LEADER","Joined":1798334525,"Level":1,"LastTurn":0,"LastJarDay":0,"Today":{"Day":20814,"Foundings":1,"Joinings":0,"Additions":{}},"MessageTimes":[],"Quests":{},"PaidTiers":[]}');
CREATE TABLE guild_posts (
    kind INTEGER NOT NULL, guild_id VARCHAR(16) NOT NULL, id INTEGER NOT NULL, post_time BIGINT NOT NULL,
    user_id VARCHAR(36) NOT NULL, admin_id VARCHAR(36) NOT NULL, content TEXT NOT NULL, PRIMARY KEY (kind, guild_id, id));
INSERT INTO "guild_posts" VALUES(1,'7UA5KB7V',1,1798334525,'00000000-0000-0000-0000-00000000000a','','JOIN');
CREATE TABLE guild_ties (
    kind INTEGER NOT NULL, guild_id VARCHAR(16) NOT NULL, user_id VARCHAR(36) NOT NULL, tie_time BIGINT NOT NULL,
    PRIMARY KEY (kind, guild_id, user_id));
CREATE TABLE guilds (
    id VARCHAR(16) PRIMARY KEY, founded BIGINT NOT NULL, name VARCHAR(64) NOT NULL, logo VARCHAR(80) NOT NULL,
    country VARCHAR(2) NOT NULL, policy INTEGER NOT NULL, min_level INTEGER NOT NULL, experience BIGINT NOT NULL,
    content TEXT NOT NULL);
INSERT INTO "guilds" VALUES('7UA5KB7V',1798334525,char(8238) || 'Oaks','red/oak','NL',0,0,0,'{"Id":"7UA5KB7V","Founded":1798334525,"Name":"\u202eOaks","Motto":"","Logo":"red/oak","Country":"NL","Policy":"OPEN","MinLevel":0,"Experience":0,"Heir":"","Gains":[],"Jar":{"Id":1,"Target":2,"Day":20814,"Turns":[]},"Weeks":{},"Awards":{},"LastMessage":0,"LastEvent":1}');
CREATE TABLE identities (
    kind VARCHAR(16) NOT NULL, name VARCHAR(255) NOT NULL, user_id VARCHAR(36) NOT NULL, password_hash TEXT NOT NULL,
    PRIMARY KEY (kind, name));
INSERT INTO "identities" VALUES('device','the-device-of-ann','00000000-0000-0000-0000-00000000000a','');
CREATE TABLE league_entries (
    season INTEGER NOT NULL, user_id VARCHAR(36) NOT NULL, league INTEGER NOT NULL, score BIGINT NOT NULL,
    scored_at BIGINT NOT NULL, closing_league INTEGER NOT NULL, closing_score BIGINT NOT NULL, closed INTEGER NOT NULL,
    PRIMARY KEY (season, user_id));
INSERT INTO "league_entries" VALUES(1,'00000000-0000-0000-0000-00000000000a',2,70,1798334526,0,0,0);
CREATE TABLE raid_fights (
    round_id VARCHAR(32) NOT NULL, user_id VARCHAR(36) NOT NULL, number INTEGER NOT NULL, guild_id VARCHAR(16) NOT NULL,
    level INTEGER NOT NULL, hero VARCHAR(64) NOT NULL, sent INTEGER NOT NULL, counted INTEGER NOT NULL, fight_time BIGINT NOT NULL,
    PRIMARY KEY (round_id, user_id, number));
CREATE TABLE raid_levels (
    round_id VARCHAR(32) NOT NULL, guild_id VARCHAR(16) NOT NULL, level INTEGER NOT NULL, health_left INTEGER NOT NULL,
    created BIGINT NOT NULL, killed BIGINT NOT NULL, hit BIGINT NOT NULL, PRIMARY KEY (round_id, guild_id, level));
CREATE TABLE raid_players (
    round_id VARCHAR(32) NOT NULL, user_id VARCHAR(36) NOT NULL, tickets INTEGER NOT NULL, counted_until BIGINT NOT NULL,
    spares_taken INTEGER NOT NULL, spare_interval BIGINT NOT NULL, has_result INTEGER NOT NULL, PRIMARY KEY (round_id, user_id));
CREATE TABLE raid_rounds (id VARCHAR(32) PRIMARY KEY, end_time BIGINT NOT NULL, content TEXT NOT NULL);
CREATE TABLE scores (
    board VARCHAR(64) NOT NULL, user_id VARCHAR(36) NOT NULL, score BIGINT NOT NULL, written BIGINT NOT NULL,
    PRIMARY KEY (board, user_id));
INSERT INTO "scores" VALUES('blue_stars_global','00000000-0000-0000-0000-00000000000a',12,1798334526463);
CREATE TABLE settings (name VARCHAR(64) PRIMARY KEY, content TEXT NOT NULL);
INSERT INTO "settings" VALUES('token_secret','eHh4eHh4eHh4eHh4eHh4eHh4eHh4eHh4eHh4eHh4eHg=');
INSERT INTO "settings" VALUES('guild-jars','1');
CREATE TABLE storage_objects (
    user_id VARCHAR(36) NOT NULL, collection VARCHAR(128) NOT NULL, object_key VARCHAR(128) NOT NULL,
    content TEXT NOT NULL, version VARCHAR(32) NOT NULL, update_time VARCHAR(32) NOT NULL,
    PRIMARY KEY (user_id, collection, object_key));
INSERT INTO "storage_objects" VALUES('00000000-0000-0000-0000-00000000000a','PlayerData','Gear','{"n":1}','c0eb158e4fcc4c68bae52a0998e46f31','2026-12-27T01:22:05Z');
CREATE INDEX identities_by_user ON identities (user_id);
CREATE INDEX gifts_by_recipient ON gifts (recipient);
CREATE INDEX scores_by_score ON scores (board, score);
CREATE INDEX event_entries_by_user ON event_entries (user_id);
CREATE INDEX guild_players_by_guild ON guild_players (guild_id);
CREATE INDEX guild_ties_by_user ON guild_ties (user_id);
CREATE INDEX raid_fights_by_guild ON raid_fights (round_id, guild_id);
CREATE INDEX raid_players_by_user ON raid_players (user_id);
CREATE INDEX league_entries_by_score ON league_entries (season, score);
CREATE INDEX league_entries_by_league ON league_entries (season, league, score);
CREATE INDEX league_entries_by_user ON league_entries (user_id);
COMMIT;