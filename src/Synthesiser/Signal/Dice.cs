namespace Brimvale.Synthesiser;

/// <summary>Chance that falls the same way every time, so that a recipe always gives the same file.</summary>
public sealed class Dice(uint seed)
{
    uint _state = seed * 2654435761 | 1;

    /// <summary>From -1 to 1.</summary>
    public double Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return _state / 2147483648.0 - 1;
    }
}
