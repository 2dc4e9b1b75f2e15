namespace Brimvale.Features.Battle.Units;

/// <summary>The colours of the numbers and words that float over fighters.</summary>
public static class BattleColors
{
    public static readonly Color Plain = new(1, 1, 1, 1);
    public static readonly Color Critical = Color.FromRgb(0xFFC533);
    public static readonly Color Heal = Color.FromRgb(0xB9F06A);
    public static readonly Color Notice = new(1, 0.92156863f, 0.015686275f, 1);
}
