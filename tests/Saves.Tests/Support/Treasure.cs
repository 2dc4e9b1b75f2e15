using Brimvale.Common.Data;

namespace Brimvale.Saves.Tests;

/// <summary>Progress that shows whether anything was lost, and whether something spent came back.</summary>
sealed class TreasureData : BaseData
{
    public List<string> Finds = [];

    public override void MergeWith(BaseData data) => Finds = [.. Finds.Union(((TreasureData)data).Finds).Order()];
}

sealed class TreasureRepository(IDataHandler handler) : DataRepository<TreasureData>(handler, new TreasureData())
{
    /// <summary>A find that can be saved, but makes the loading fail.</summary>
    public const string Curse = "curse";

    /// <summary>As in a later build, in which the fault is mended.</summary>
    public bool BearsCurses { get; init; }

    public string Finds => string.Join(' ', _data.Finds);

    public void Add(string find)
    {
        _data.Finds.Add(find);
        Save();
    }

    public void Spend(string find)
    {
        _data.Finds.Remove(find);
        Save();
    }

    protected override void OnDataFound()
    {
        if (!BearsCurses && _data.Finds.Contains(Curse)) throw new InvalidOperationException("It is cursed.");
    }
}
