/*
 * Keeps the background colour and picture name of a hero's card in public fields, and gives them
 * to readers through the interface that HeroDefinition returns.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Heroes;

/// <summary>The look of a hero's card in lists.</summary>
public interface IHeroCardColorSchemeDefinition
{
    Color GetBackgroundColor();
    string GetCardBackground();
}

public sealed class HeroCardColorSchemeDefinition : Definition, IHeroCardColorSchemeDefinition
{
    public Color NameBackgroundColor;
    public string BackgroundImage = "";

    public Color GetBackgroundColor() => NameBackgroundColor;
    public string GetCardBackground() => BackgroundImage;
}
