namespace Brimvale.Common.Battle;

/// <summary>Which ball boards a run has had and will have; saved, so that a resumed run goes on the same way.</summary>
public sealed class BallsLevelsData
{
    public int BallsRunSeed;
    public float BallsRunAvg;
    public int BallsRunPickedAmount;
    public int BallsRunRemovedLowestCount;
    public List<int> PickedClassIdsByWave = [];
    public int ChapterCursor;
    public int ChapterOrderForChapter;
    public int ChapterOrderForCount;
    public List<int> ChapterOrder = [];
}
