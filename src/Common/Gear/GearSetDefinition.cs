using Brimvale.Common.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>Items that give a bonus when enough of them are worn together.</summary>
public interface IGearSetDefinition : IDefinitionIdProvider
{
    /// <summary>A text key: translate it where it is shown.</summary>
    string GetName();

    string GetIcon();
    int GetNumberOfPiecesToGetSetBonus();
    MetaStatsBonus GetSetBonus();
}

public sealed class GearSetDefinition : ScriptableObjectWithId, IGearSetDefinition
{
    string _name = "";
    string _icon = "";
    int _numberOfPiecesToGetSetBonus;
    MetaStatsBonus _setStatsBonus = new();

    public string GetName() => _name;
    public string GetIcon() => _icon;
    public int GetNumberOfPiecesToGetSetBonus() => _numberOfPiecesToGetSetBonus;
    public MetaStatsBonus GetSetBonus() => _setStatsBonus;
}
