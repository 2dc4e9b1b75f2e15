using Brimvale.Common.Battle;
using Brimvale.Common.Data;
using Brimvale.Common.SkillCards;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>
/// The running battle works on a copy of the saved one. So the save is the battle as it was at its last save point, whenever it is
/// written, and another device's copy, merged in meanwhile, changes nothing under the player's hands.
/// </summary>
public sealed class MainChapterLevelRepository(IDataHandler handler, ChapterLevelData data, IJsonSerializer serializer)
    : DataRepository<ChapterLevelData>(handler, data)
{
    ChapterLevelData? _running;

    /// <summary>The running battle, or the saved one while none has begun.</summary>
    public ChapterLevelData Data => _running ?? _data;
    public ChapterLevelData Saved => _data;

    public void Begin(ChapterLevelData level) => _running = level;

    public bool TryResume()
    {
        if (_data.PlayerUnitWithStats == null) return false;
        _running = Copy(_data);
        return true;
    }

    public void SaveSnapshot()
    {
        _data = Copy(Data);
        Save();
    }

    /// <summary>Empties the save. Left there, an ended battle could come back through a merge or an older file, and pay again.</summary>
    public void DropSnapshot()
    {
        if (_data.PlayerUnitWithStats == null) return;

        _data = new ChapterLevelData();
        Save();
    }

    public void SetBallsLevelsData(BallsLevelsData boards)
    {
        Data.BallsLevelsData = boards;
        _data.BallsLevelsData = Copy(boards);
        Save();
    }

    public void IncrementNbRefreshButtonClicked()
    {
        _data.NbRefreshButtonClicked = ++Data.NbRefreshButtonClicked;
        Save();
    }

    public int GetSkillCardActivationCount(string skillCardId) => Find(skillCardId)?.Level ?? 0;

    public void AcquireSkill(string skillCardId)
    {
        Data.AcquiredSkillIDCardsByWave.Add(skillCardId);
        if (Find(skillCardId) is { } card) card.Level++;
        else Data.AcquiredSkillCards.Add(new AcquiredSkillCardData(skillCardId, level: 1));
    }

    public void RevokeSkill(string skillCardId)
    {
        if (Find(skillCardId) is not { } card) return;
        card.Level--;
        if (card.Level <= 0) Data.AcquiredSkillCards.Remove(card);
    }

    T Copy<T>(T original) where T : class => serializer.Deserialize<T>(serializer.Serialize(original))!;
    AcquiredSkillCardData? Find(string skillCardId) => Data.AcquiredSkillCards.Find(card => card.SkillCardId == skillCardId);
}
