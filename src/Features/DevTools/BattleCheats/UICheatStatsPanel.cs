/*
 * Lists the stats of the fighting hero while time stands still. Enabling adds a time multiplier of
 * 0 and then calls Refresh, which takes one snapshot of the stats; disabling discards the
 * multiplier, so the two must stay paired. UICheatStatItemView fills a row whenever the list asks
 * for an index.
 */
using Brimvale.Common.TimeScale;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Cheats.UI.AllStatsCheat;

/// <summary>Every stat that the fighting hero has. The battle stands still for as long as it is shown.</summary>
public sealed class UICheatStatsPanel : Component
{
    RecycledList _scroller;
    Template<UICheatStatItemView> _item;

    IHeroRuntimeStatsAccessor _heroStats;
    IInstantiator _instantiator;
    ITimeScaleService _timeScale;
    ITimeScaleMultiplier? _pause;

    void Construct(IHeroRuntimeStatsAccessor heroStats, IInstantiator instantiator, ITimeScaleService timeScale) =>
        (_heroStats, _instantiator, _timeScale) = (heroStats, instantiator, timeScale);

    public void Refresh()
    {
        if (_heroStats.CurrentHeroStats is not { } container)
        {
            Log.Warning("UICheatStatsPanel: No player hero found.");
            // Showing zero rows removes those of an earlier refresh.
            _scroller.Show(0, parent => _instantiator.Instantiate(_item, parent), (_, _) => { });
            return;
        }

        // A stat at zero still counts when it has modifiers, since they may cancel out. The list
        // is fixed here because the row callback reads it by index later.
        var stats = container.Stats
            .Where(stat => stat.BaseValue != BigFloat.Zero || stat.Value != BigFloat.Zero || stat.StatModifiersReadonly.Count > 0)
            .OrderBy(stat => stat.Id, StringComparer.Ordinal).ToList();
        _scroller.Show(stats.Count, parent => _instantiator.Instantiate(_item, parent),
            (item, index) => item.Show(stats[index].Id ?? "", $"{stats[index].BaseValue}", $"{stats[index].Value}"));
        // A place scrolled to in an earlier list means nothing in the new one.
        _scroller.Offset = 0;
    }

    protected override void OnEnabled()
    {
        _pause = _timeScale.CreateAndAddMultiplier(0);
        Refresh();
    }

    protected override void OnDisabled() => _pause?.Discard();
}

/// <summary>One stat: its name, and its value before and after all modifiers.</summary>
public sealed class UICheatStatItemView : Component
{
    Text _name;
    Text _baseValue;
    Text _finalValue;

    public void Show(string displayName, string baseText, string finalText) =>
        (_name.Value, _baseValue.Value, _finalValue.Value) = (Text.Escape(displayName), $"Base: {baseText}", $"Final: {finalText}");
}
