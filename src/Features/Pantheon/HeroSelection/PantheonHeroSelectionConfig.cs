using Brimvale.Common.Heroes;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Pantheon;

public interface IPantheonHeroSelectionConfig
{
    /// <summary>Both heroes of a friendly match, until the player has chosen.</summary>
    IHeroDefinition DefaultEquippedHeroDefinition { get; }

    IReadOnlyList<IHeroDefinition> MainModeOpponentHeroDefinitions { get; }

    /// <summary>The opponent of the first match.</summary>
    IHeroDefinition MainModeTutorialOpponentHeroDefinition { get; }

    /// <summary>The same for a player who brings that hero.</summary>
    IHeroDefinition MainModeTutorialSecondOpponentHeroDefinition { get; }
}

public sealed class PantheonHeroSelectionConfig : Definition, IPantheonHeroSelectionConfig
{
    HeroDefinition _defaultEquippedHeroDefinition;
    HeroDefinition _mainModeTutorialOpponentHeroDefinition;
    HeroDefinition _mainModeTutorialSecondOpponentHeroDefinition;
    List<HeroDefinition> _mainModeOpponentHeroDefinitions = [];

    public IHeroDefinition DefaultEquippedHeroDefinition => _defaultEquippedHeroDefinition;
    public IReadOnlyList<IHeroDefinition> MainModeOpponentHeroDefinitions => _mainModeOpponentHeroDefinitions;
    public IHeroDefinition MainModeTutorialOpponentHeroDefinition => _mainModeTutorialOpponentHeroDefinition;
    public IHeroDefinition MainModeTutorialSecondOpponentHeroDefinition => _mainModeTutorialSecondOpponentHeroDefinition;
}
