using System.Globalization;

namespace Brimvale.Features.Battle.Units;

/// <summary>A clip of a character and the speed at which to play it. Written as "attack" or "attack 1.5".</summary>
public readonly record struct UnitClip(string Name, float Speed = 1)
{
    public static implicit operator UnitClip(string name) => new(name);

    public static UnitClip Parse(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        [var name] => new(name),
        [var name, var speed] => new(name, float.Parse(speed, CultureInfo.InvariantCulture)),
        _ => throw new FormatException($"'{text}' is not a clip's name with an optional speed"),
    };
}
