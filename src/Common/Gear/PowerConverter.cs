namespace Brimvale.Common.Gear;

public static class PowerConverter
{
    /// <summary>Turns the power of an item's main stat into the per cent that it adds.</summary>
    public const float PowerToPercentToAttribute = 15;
}
