using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;

namespace Brimvale.Common.Pantheon;

public interface IPantheonMatchmakingConfig
{
    /// <summary>Shown while an opponent is looked for, and after a loss.</summary>
    IReadOnlyList<StringWithTranslation> MatchmakingTips { get; }

    /// <summary>Draws an opponent for that hero; nobody if the designers name none.</summary>
    IHeroDefinition? GetWeightedOpponent(string playerHeroId);
}
