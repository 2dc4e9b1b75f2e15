namespace Brimvale.UI.Events.ChapterRace;

/// <summary>A few stones, repeated as often as the leader needs.</summary>
public sealed class ChapterRaceLavaSection : Component
{
    List<ChapterRaceSteppingStone> _steppingStones = [];

    public IReadOnlyList<ChapterRaceSteppingStone> SteppingStones => _steppingStones;

    /// <param name="startingNumber">How many stones lie before it.</param>
    public void Number(int startingNumber, IRandom dice)
    {
        foreach (var (index, stone) in _steppingStones.Index()) stone.Show(startingNumber + index, dice);
    }
}
