namespace Brimvale.Features.Pets;

/// <summary>Where a total stands on a list of what each level takes. Past the list's end it stands at 0 of 0.</summary>
public readonly record struct LevelLadder(int Level, int Amount, int Required)
{
    public static LevelLadder Climb(IReadOnlyList<int> requiredPerLevel, long total)
    {
        var left = Math.Max(total, 0);
        for (var index = 0; index < requiredPerLevel.Count; index++)
        {
            if (left < requiredPerLevel[index]) return new LevelLadder(index + 1, (int)left, requiredPerLevel[index]);
            left -= requiredPerLevel[index];
        }

        return new LevelLadder(requiredPerLevel.Count + 1, 0, 0);
    }
}
