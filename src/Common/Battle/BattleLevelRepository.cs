using Brimvale.Common.Campaign;
using Brimvale.Common.Data;

namespace Brimvale.Common.Battle;

/// <summary>
/// The running battle works on a copy of the saved one. So the save is the battle as it was at its last save point, whenever it is
/// written, and another device's copy, merged in meanwhile, changes nothing under the player's hands.
/// </summary>
public abstract class BattleLevelRepository<TLevel>(IDataHandler handler, TLevel data, IJsonSerializer serializer)
    : DataRepository<TLevel>(handler, data) where TLevel : ResumableLevelData, new()
{
    TLevel? _running;

    /// <summary>The running battle, or the saved one while none has begun.</summary>
    public TLevel Data => _running ?? _data;
    public TLevel Saved => _data;

    public TLevel Begin() => _running = new TLevel();

    public bool TryResume()
    {
        if (!_data.CanBeResumed()) return false;
        _running = Copy(_data);
        return true;
    }

    public void SaveSnapshot()
    {
        _data = Copy(Data);
        if (_data.HasEnded) _data.ResumePoint = new BattleResumePoint();
        Save();
    }

    /// <summary>Its scene has gone. What is read from now on is the save, which may have become another device's battle.</summary>
    public void Close() => _running = null;

    /// <summary>Keeps the battle for those who read its last state, but never to be resumed.</summary>
    public void End()
    {
        if (!Data.CanBeResumed() && !_data.CanBeResumed()) return;

        Data.HasEnded = true;
        SaveSnapshot();
    }

    public void DropSnapshot()
    {
        _data = new TLevel();
        Save();
    }

    /// <summary>Changes the running battle and its save alike.</summary>
    public void Record(Action<TLevel> change)
    {
        if (_running != null) change(_running);
        change(_data);
        Save();
    }

    public void SetBallsLevelsData(BallsLevelsData boards) => Record(level => level.BallsLevelsData = Copy(boards));

    T Copy<T>(T original) where T : class => serializer.Deserialize<T>(serializer.Serialize(original))!;
}
