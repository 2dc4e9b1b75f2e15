using Brimvale.Common.Campaign;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>The chapters' looks repeat for ever, each round under the next difficulty label. Chapters count from 1.</summary>
public sealed class ChaptersConfig : Definition
{
    List<ChapterDefinition> _chaptersArts = [];
    List<ChapterDifficultyDefinition> _chaptersDifficulties = [];

    /// <summary>After the last chapter of the wave sheet, its chapters from this one on repeat.</summary>
    public int FirstLoopableChapter = 1;

    public IChapterDefinition GetChapterArtForLevel(int chapterLevel) => _chaptersArts[IndexOf(chapterLevel) % _chaptersArts.Count];

    public IChapterDifficultyDefinition GetChapterDifficultyForLevel(int chapterLevel) =>
        _chaptersDifficulties[IndexOf(chapterLevel) / _chaptersArts.Count % _chaptersDifficulties.Count];

    protected override void OnLoaded()
    {
        if (_chaptersArts.Count == 0 || _chaptersDifficulties.Count == 0)
        {
            throw new InvalidDataException("a chapter and a difficulty are needed");
        }
    }

    static int IndexOf(int chapterLevel) => Math.Max(chapterLevel - 1, 0);
}
