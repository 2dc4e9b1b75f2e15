/*
 * Picks guild mates who have fought the boss and shows them in a fixed set of slots. Refresh
 * collects them from the raid's history through FindFightersData, which draws at random, and then
 * compares them with the list kept from the last refresh, so that the same mates keep their slot
 * and hero. Each slot gets one FighterData and draws name, avatar, damage and hero from it.
 * Without a guild or a raid under way the list is empty and the slots are switched off.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Units;

namespace Brimvale.UI.Guilds;

/// <summary>A few guild mates who have fought the boss, each with one of the heroes that he sent.</summary>
public sealed class UIGuildBossRaidFightingHeroesWidget : RaidView
{
    /// <summary>
    /// The number of these slots is also the limit on how many mates FindFightersData returns.
    /// </summary>
    List<UIGuildBossRaidHeroFighting> _heroesFighting = [];

    IGuildService _guilds;
    IHeroesService _heroes;
    IGuildBossRaidPerLevelFeaturedStatsProvider _stats;
    IRandom _random;
    /// <summary>
    /// What the last refresh showed; its order and heroes are carried over to the next one.
    /// </summary>
    List<FighterData> _shown = [];

    void Construct(IGuildService guilds, IHeroesService heroes, IGuildBossRaidPerLevelFeaturedStatsProvider stats, IRandom random) =>
        (_guilds, _heroes, _stats, _random) = (guilds, heroes, stats, random);

    public override void Refresh()
    {
        var fighters = _guilds.GetPlayerGuildHandler() is { } guild && Raid.State == EGuildBossRaidState.OnGoing
            ? FindFightersData(Raid, guild)
            : [];

        // The same mates stay where they are.
        if (_shown.Count == fighters.Count && _shown.All(shown => fighters.Exists(fighter => fighter.UserID == shown.UserID)))
        {
            // The search picks heroes at random, so a plain redraw would change them at each
            // refresh. The old order and HeroDef are kept and the rest is new: after A, B a result
            // of B, A becomes A, B again, with the damage just found.
            fighters =
            [
                .. _shown.Select(shown => fighters.Find(fighter => fighter.UserID == shown.UserID)! with { HeroDef = shown.HeroDef }),
            ];
        }

        _shown = fighters;
        foreach (var (index, slot) in _heroesFighting.Index())
        {
            slot.Object.SetActive(index < fighters.Count);
            if (index < fighters.Count) slot.Display(fighters[index]);
        }
    }

    /// <summary>Each mate once, with the first level that he fought on; where there are too many, any of them.</summary>
    public List<FighterData> FindFightersData(IGuildBossRaidData data, IPlayerGuildHandler guildHandler)
    {
        // Keyed by ID for the lookup below. The IDs must differ, as ToDictionary throws on a
        // duplicate.
        var mates = guildHandler.GetGuild().GetMembers().Where(member => !UserOf(member).IsLocalPlayer)
            .ToDictionary(member => UserOf(member).UserID);
        var fighters = new List<FighterData>();
        foreach (var (index, level) in data.HistoryData.Index())
        {
            foreach (var (user, damage) in level.DamageByPlayer)
            {
                // Passes over users who aren't mates, which includes the local player, and those
                // already found on a lower level.
                if (!mates.TryGetValue(user, out var mate) || fighters.Exists(fighter => fighter.UserID == user)) continue;
                // A mate without a recorded hero is skipped here but may still be taken from a
                // later level.
                if (level.HeroUsedByPlayer.GetValueOrDefault(user) is not { Count: > 0 } used) continue;
                if (_heroes.GetHeroDefinition(_random.Pick(used)) is { } hero)
                    fighters.Add(new FighterData(user, mate, PercentToDamage(damage, index + 1), hero));
            }
            // Checked after a whole level, so its fighters all get into the draw. With 3 slots, 2
            // mates from the first level and 4 more from the second, 6 are shuffled and 3 remain.
            if (fighters.Count >= _heroesFighting.Count) break;
        }

        if (fighters.Count <= _heroesFighting.Count) return fighters;
        _random.Shuffle(fighters);
        return fighters[.._heroesFighting.Count];
    }

    /// <summary>From the server's units to points of health.</summary>
    public BigFloat PercentToDamage(long damageOn10000, int bossLevel)
    {
        var boss = RaidService.GetBalancingServiceItem();
        // The damage is a count of parts of the full health at the level fought on, not at the
        // present one. With a precision of 10000, 2500 parts of 8000 health make 2000. The lower
        // bound of 1 prevents a division by zero.
        return _stats.GetBossMaxHealth(boss.GetBossDefinition(0), bossLevel) * damageOn10000 / Math.Max(1, boss.GetBossHealthPrecision());
    }

    static IUserInfo UserOf(IGuildMember member) => member.GetProfile().GetUserInfo();

    public sealed record FighterData(string UserID, IGuildMember GuildMember, BigFloat DamageDone, IHeroDefinition HeroDef);
}

/// <summary>One of these mates.</summary>
public sealed class UIGuildBossRaidHeroFighting : Component
{
    Text _playerName, _damageDone;
    StringWithTranslation _damageDoneTranslation = "raid.damage";
    UIUnitDisplay _unitDisplay;
    UIPlayerAvatarWithFrame _newAvatarWithFrame;

    public void Display(UIGuildBossRaidFightingHeroesWidget.FighterData fighter)
    {
        var user = fighter.GuildMember.GetProfile().GetUserInfo();
        _playerName.ShowPlayerName(user);
        _damageDone.SetKey(_damageDoneTranslation.Key, BossHealthFormatter.FormatDamage(fighter.DamageDone));
        // Loads the hero only when another drawing is needed, so a refresh with the same hero
        // leaves the display alone.
        if (_unitDisplay.Drawing != fighter.HeroDef.GetDisplayUnitDrawing()) _unitDisplay.DisplayUnitAsync(fighter.HeroDef).LogFailure();
        _newAvatarWithFrame.ShowPlayer(user);
    }
}
