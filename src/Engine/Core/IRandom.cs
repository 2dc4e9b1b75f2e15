namespace Brimvale.Engine;

/// <summary>The source of chance for the game's rules. What is only for the eye has a source of its own.</summary>
public interface IRandom
{
    /// <summary>A whole number from <paramref name="min"/> up to, but without, <paramref name="max"/>; min if the range is empty.</summary>
    int Range(int min, int max);

    /// <summary>A number from 0 to 1, both possible.</summary>
    float Value();
}
