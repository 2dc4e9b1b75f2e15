using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Companions;

// A battle saves nothing of a hero but his stats, so companions who outlast a wave are written down there whenever they change.
public sealed partial class CompanionGroup
{
    readonly List<Record> _records = [];
    string? _key;
    Stat? _savedCount;

    /// <summary>Brings back those of a resumed battle, and keeps them saved from now on. False when the battle is a new one.</summary>
    /// <param name="key">Begins the ids of the stats.</param>
    /// <param name="summon">Makes one of them on that place.</param>
    public bool Resume(string key, Func<int, UnitBehaviour> summon)
    {
        _key = key;
        var count = _hero.Stats.GetStat($"{key}.Count", -1);
        var isResumed = count.Value >= 0;
        for (var i = 0; i < count.Value; i++)
        {
            var record = GetRecord(i);
            var unit = summon((int)record.Place.Value);
            unit.Stats.AddModifier(SA.Attack, record.Attack.Value, StatModType.ChangeBaseValue);
            unit.Stats.AddModifier(SA.Health, record.Health.Value, StatModType.ChangeBaseValue);
            unit.SetStat(SA.CurrentHealth, record.CurrentHealth.Value);
            unit.CanvasOffsetBehaviour?.ResetHealthBar();
            AddReviveMarks(unit, (int)record.Marks.Value);
        }

        _savedCount = count;
        Save();
        return isResumed;
    }

    public void Save()
    {
        if (_savedCount == null) return;

        _savedCount.BaseValue = _units.Count;
        foreach (var (index, unit) in _units.Index())
        {
            var record = GetRecord(index);
            record.Place.BaseValue = unit.SpawnPointIndex;
            record.Attack.BaseValue = unit.Stats.GetStat(SA.Attack).BaseValue;
            record.Health.BaseValue = unit.Stats.GetStat(SA.Health).BaseValue;
            record.CurrentHealth.BaseValue = unit.GetCurrentHealth();
            record.Marks.BaseValue = CountReviveMarks(unit);
        }
    }

    Record GetRecord(int index)
    {
        if (index == _records.Count) _records.Add(new Record(Of("Place"), Of("Attack"), Of("Health"), Of("CurrentHealth"), Of("Marks")));
        return _records[index];

        Stat Of(string name) => _hero.Stats.GetStat($"{_key}.{index}.{name}");
    }

    sealed record Record(Stat Place, Stat Attack, Stat Health, Stat CurrentHealth, Stat Marks);
}
