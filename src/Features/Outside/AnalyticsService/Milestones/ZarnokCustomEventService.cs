namespace Brimvale.Features.Analytics;

/// <summary>Decides which milestones exist: so far only chapters. The installer binds a factory for every other kind.</summary>
public sealed class ZarnokCustomEventService(ChapterCompletedCustomEvent.Factory chapterCompleted) : IDisposable
{
    static readonly int[] Chapters = [2, 3, 4, 6, 7, 8, 13, 14, 18, 20, 25, 29, 30, 35, 45, 55, 65, 75, 85, 100];

    readonly List<ZarnokCustomEvent> _milestones =
        [.. Chapters.Select(chapter => chapterCompleted.Create($"chapter_completed_{chapter}", chapter))];

    public void Dispose() => _milestones.ForEach(milestone => milestone.Dispose());
}
