using Brimvale.Common.Localization;

namespace Brimvale.Common.PlayerLevel;

/// <summary>The features that open with the player's level.</summary>
public enum FeatureEnum { None, Heroes, Jokers, Gear, Pets, SGear, Guild, Armory }

/// <summary>How a newly opened feature is announced.</summary>
public interface IFeatureUnlockData
{
    StringWithTranslation NameTranslation { get; }
    Template? LevelUpVisual { get; }
    Template? UnlockVisual { get; }
    string FeatureIcon { get; }
    FeatureEnum FeatureEnum { get; }
}
