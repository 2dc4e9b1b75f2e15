using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>The name and the colour that S-grade gear has where other pieces show their rarity's.</summary>
public sealed class SGradeGearVisualsConfig : Definition
{
    public StringWithTranslation SGradeName { get; init; } = StringWithTranslation.Empty;
    public Color Color { get; init; }
}
