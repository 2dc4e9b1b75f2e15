using Brimvale.Common.Data;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterLevelRepository(IDataHandler handler, ChapterLevelData data) : DataRepository<ChapterLevelData>(handler, data)
{
    ChapterLevelData? _running;

    /// <summary>Changes reach storage with the next save.</summary>
    public ChapterLevelData Data => _running ?? _data;

    // A battle that has begun here keeps its own document: another device's copy, merged in meanwhile, must not change
    // the chapter or the cards under the player's hands.
    public override BaseData GetDataToSave() => Data;

    public override BaseData GetDataToLoad() => _running == null ? _data : new ChapterLevelData();

    public void Begin(ChapterLevelData level) => _running = _data = level;

    public int GetSkillCardActivationCount(string skillCardId) => Find(skillCardId)?.Level ?? 0;

    public void AcquireSkill(string skillCardId)
    {
        Data.AcquiredSkillIDCardsByWave.Add(skillCardId);
        if (Find(skillCardId) is { } card) card.Level++;
        else Data.AcquiredSkillCards.Add(new AcquiredSkillCardData { SkillCardId = skillCardId, Level = 1 });
    }

    public void RevokeSkill(string skillCardId)
    {
        if (Find(skillCardId) is not { } card) return;
        card.Level--;
        if (card.Level <= 0) Data.AcquiredSkillCards.Remove(card);
    }

    AcquiredSkillCardData? Find(string skillCardId) => Data.AcquiredSkillCards.Find(card => card.SkillCardId == skillCardId);
}
