/*
 * Describes one feature that a level unlocks, fixed once created; name and icon default to empty,
 * while either visual may be null.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Features.BlueStars;

public sealed class FeatureUnlockData : IFeatureUnlockData
{
    public FeatureEnum FeatureEnum { get; init; }
    public StringWithTranslation NameTranslation { get; init; } = StringWithTranslation.Empty;
    public string FeatureIcon { get; init; } = "";
    public Template? LevelUpVisual { get; init; }
    public Template? UnlockVisual { get; init; }
}
