/*
 * Turns the guild's level into perk values and keeps the attack, defense and health modifiers that
 * follow from them ready to read. Guild changes, level-ups and XP changes all lead to
 * OnGuildChanged, which rebuilds the modifiers and raises OnActivePerksChanged only if the level
 * differs from the remembered one. The perk data itself comes from the config on each call.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;

namespace Brimvale.Features.Guilds;

public sealed class GuildPerksService : IGuildPerksService, IDisposable
{
    readonly IGuildPerksConfig _guildPerksConfig;
    readonly IGuildProgressionService _guildProgressionService;
    readonly IGuildService _guildService;
    readonly List<MetaStatModifier> _cachedStatModifiers = [];

    /// <summary>0 without a guild.</summary>
    int _currentLevel;

    public GuildPerksService(
        IGuildPerksConfig guildPerksConfig, IGuildProgressionService guildProgressionService, IGuildService guildService)
    {
        (_guildPerksConfig, _guildProgressionService, _guildService) = (guildPerksConfig, guildProgressionService, guildService);
        guildService.OnGuildChanged += OnGuildChanged;
        guildProgressionService.OnGuildLevelUp += OnGuildLevelUp;
        guildProgressionService.OnGuildXpChanged += OnGuildXpChanged;
        // Picks up a guild that was there before the subscriptions, for which no event may follow.
        OnGuildChanged();
    }

    public event Action? OnActivePerksChanged;

    /// <summary>
    /// TakeWhile stops at the first perk above the level, so the config's list must be in ascending
    /// order of level. If perks of one type at levels 2, 4 and 6 are worth 5, 5 and 10, level 5
    /// gives 5 + 5 = 10.
    /// </summary>
    public float GetCumulativePerkValue(GuildPerkType perkType, int level) =>
        GetAllPerks().TakeWhile(perk => perk.Level <= level).Where(perk => perk.PerkType == perkType).Sum(perk => perk.Value);

    public float GetCurrentCumulativePerkValue(GuildPerkType perkType) => GetCumulativePerkValue(perkType, _currentLevel);
    /// <summary>
    /// This is the live list, not a copy: a rebuild empties and refills it under whoever holds it.
    /// </summary>
    public IReadOnlyList<MetaStatModifier> GetGuildPerkStatModifiers() => _cachedStatModifiers;
    public GuildPerkLevelData GetPerkForLevel(int level) => _guildPerksConfig.GetPerkForLevel(level);
    public IReadOnlyList<GuildPerkLevelData> GetAllPerks() => _guildPerksConfig.GetAllPerks();
    public StringWithTranslation? GetPerkDescription(GuildPerkType perkType) => _guildPerksConfig.GetPerkDescription(perkType);

    public IReadOnlyList<GuildPerkLevelData> GetAllPerksUpToLevel(int level) => [.. GetAllPerks().TakeWhile(perk => perk.Level <= level)];

    public void Dispose()
    {
        _guildService.OnGuildChanged -= OnGuildChanged;
        _guildProgressionService.OnGuildLevelUp -= OnGuildLevelUp;
        _guildProgressionService.OnGuildXpChanged -= OnGuildXpChanged;
    }

    void OnGuildLevelUp(int previousLevel, int newLevel) => OnGuildChanged();
    void OnGuildXpChanged(long xp) => OnGuildChanged();

    void OnGuildChanged()
    {
        var level = _guildService.HasGuild() ? _guildProgressionService.GetOwnLevel() : 0;
        if (level == _currentLevel) return;
        // The level must be set before the rebuild, which reads it, and the rebuild must precede
        // the event, so that listeners find the new modifiers.
        _currentLevel = level;
        RebuildStatModifiers();
        OnActivePerksChanged?.Invoke();
    }

    void RebuildStatModifiers()
    {
        _cachedStatModifiers.Clear();
        foreach (var (attribute, perk) in new[]
        {
            (SA.Attack, GuildPerkType.AtkBonus), (SA.Defense, GuildPerkType.DefBonus), (SA.Health, GuildPerkType.HpBonus),
        })
        {
            if (GetCurrentCumulativePerkValue(perk) is > 0 and var percent)
                _cachedStatModifiers.Add(new(attribute, new StatModifier(percent, StatModType.PercentMult), $"GuildPerk_{perk}"));
        }
    }
}
