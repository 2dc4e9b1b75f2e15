/*
 * Draws an opponent hero for the player's hero from that hero's weighted list, and holds the
 * matchmaking tips. Construct has to run before GetWeightedOpponent, which hands the random source
 * on to the list.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

public sealed class PantheonMatchmakingConfig : Definition, IPantheonMatchmakingConfig
{
    List<PantheonHeroMatchmakingRow> _rows = [];
    List<StringWithTranslation> _matchmakingTips = [];

    IRandom _random;

    public IReadOnlyList<StringWithTranslation> MatchmakingTips => _matchmakingTips;

    void Construct(IRandom random) => _random = random;

    /// <summary>
    /// The first row for the hero decides; without one the result is null.
    /// </summary>
    public IHeroDefinition? GetWeightedOpponent(string playerHeroId) =>
        _rows.Find(row => row.PlayerHeroDefinition.GetDefinitionId() == playerHeroId)?.OpponentProbabilities.Pick(_random);
}

/// <summary>Whom a hero meets, and how often.</summary>
public sealed class PantheonHeroMatchmakingRow
{
    public HeroDefinition PlayerHeroDefinition;
    public WeightedList<HeroDefinition> OpponentProbabilities = new();
}
