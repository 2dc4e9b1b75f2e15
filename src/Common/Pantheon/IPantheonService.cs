using Brimvale.Common.Heroes;

namespace Brimvale.Common.Pantheon;

/// <summary>The league.</summary>
public interface IPantheonService
{
    IHeroDefinition? GetPlayerHeroDefinition();
    IHeroDefinition? GetOpponentHeroDefinition();

    /// <summary>The scenery of the player's lane.</summary>
    Template? PlayerEnvironmentPrefabReference { get; }

    Template? BotEnvironmentPrefabReference { get; }
}
