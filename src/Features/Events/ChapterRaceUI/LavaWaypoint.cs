namespace Brimvale.UI.Events.ChapterRace;

/// <summary>A place to stand: on a stone or, without one, on the bank.</summary>
public sealed record LavaWaypoint(ChapterRaceSteppingStone? Stone, Transform Slot);
