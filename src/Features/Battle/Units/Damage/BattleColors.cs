namespace Brimvale.Features.Battle.Units;

/// <summary>The colours of the numbers and words that float over fighters.</summary>
public static class BattleColors
{
    public static readonly Color Plain = new(1, 1, 1, 1);
    public static readonly Color Critical = new(1, 0, 0, 1);
    public static readonly Color Heal = new(0, 1, 0, 1);
    public static readonly Color Notice = new(1, 0.92156863f, 0.015686275f, 1);
}
