namespace Brimvale.Features.Battle.Hud;

/// <summary>One floating number: the sum of the hits or heals that have merged in it.</summary>
public sealed class DamageNumber(int group, int lane, bool isCrit, bool hasPlusSign, bool isWound, Vector2 start, Vector2 drift)
{
    BigFloat _value;
    string? _text;

    public int Group => group;
    public int Lane => lane;
    public bool IsCrit => isCrit;
    public bool HasPlusSign => hasPlusSign;

    /// <summary>A loss on the player's side, which ends where other numbers have their middle.</summary>
    public bool IsWound => isWound;

    public Vector2 Start => start;
    public Vector2 Drift => drift;
    public Color Color { get; private set; }

    /// <summary>The game time of its last hit, from which it pops and rises anew.</summary>
    public double Born { get; private set; }

    /// <summary>How many units it has risen on top of its drift, to make room for numbers below it.</summary>
    public float Lift { get; set; }

    public string Text => _text ??= $"{(hasPlusSign ? "+" : "")}{NumberFormatter.Format(Rounded(_value))}{(isCrit ? "!" : "")}";

    public void Add(BigFloat amount, Color color, double time)
    {
        _value += amount;
        _text = null;
        Color = color;
        Born = time;
    }

    static BigFloat Rounded(BigFloat value) =>
        value < 1 ? (BigFloat)BigFloat.RoundToInt(value * 10) / 10
        : value < 1000 ? (BigFloat)BigFloat.FloorToInt(value)
        : value;
}
