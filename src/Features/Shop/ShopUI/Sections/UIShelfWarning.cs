using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Shop;

/// <summary>Says in its text that a shelf's goods are of no use to the player yet, so that nobody buys them by mistake.</summary>
public sealed class UIShelfWarning : Component
{
    /// <summary>What the goods are spent on.</summary>
    FeatureEnum _feature;

    Text _text;
    string _fromLevelKey = "", _notYetKey = "";

    IPlayerLevelService _levels;

    void Construct(IPlayerLevelService levels) => _levels = levels;

    protected override void OnEnabled()
    {
        _text.Object.SetActive(!_levels.HasUnlocked(_feature));
        var level = _levels.GetFeatureUnlockLevel(_feature);
        _text.SetKey(level < 0 ? _notYetKey : _fromLevelKey, level + 1);
    }
}
