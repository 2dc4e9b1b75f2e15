using System.Numerics;

namespace Brimvale.Engine.Effects;

/// <summary>Chance for things that are only seen. It never touches the world's random source, so pictures cannot change a battle.</summary>
struct Dice(uint seed)
{
    uint _state = seed;

    /// <summary>A number in [0, 1).</summary>
    public float Roll()
    {
        var bits = _state += 0x9E3779B9;
        bits = (bits ^ bits >> 16) * 0x85EBCA6B;
        bits = (bits ^ bits >> 13) * 0xC2B2AE35;
        return ((bits ^ bits >> 16) >> 8) / 16777216f;
    }

    public float Between(float from, float to) => from + (to - from) * Roll();

    public float Between(Vector2 range) => Between(range.X, range.Y);
}
