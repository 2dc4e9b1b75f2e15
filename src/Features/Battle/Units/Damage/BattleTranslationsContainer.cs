using Brimvale.Common.Localization;

namespace Brimvale.Features.Battle.Units;

/// <summary>The words that float up where a hit does something other than plain damage.</summary>
public sealed class BattleTranslationsContainer
{
    public StringWithTranslation MissTemplate { get; } = new("battle.miss", "Miss!");

    public StringWithTranslation BlockedTemplate { get; } = new("battle.blocked", "Blocked!");

    public StringWithTranslation HeadshotTemplate { get; } = new("battle.headshot", "Headshot!");

    public StringWithTranslation InstantKillTemplate { get; } = new("battle.instant-kill", "Instant kill!");

    public StringWithTranslation DeflectTemplate { get; } = new("battle.deflect", "Deflect!");
}
