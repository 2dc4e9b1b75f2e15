/*
 * Switches the target on or off by the service's current flag, once on enabling and again at each
 * change event while enabled; without a service the target stays off.
 */
using Brimvale.Common.Cheats;

namespace Brimvale.UI.Widgets;

/// <summary>Shows its target while ordinary screens show their cheat buttons.</summary>
public class UICheatButtonActivator : Component
{
    SceneObject _target;
    ICheatsService? _cheats;

    void Construct(ICheatsService? cheats = null) => _cheats = cheats;

    protected override void OnEnabled()
    {
        _cheats?.OnCheatsEnabledChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => _cheats?.OnCheatsEnabledChanged -= Refresh;

    void Refresh() => _target.SetActive(_cheats is { CheatButtonsEnabled: true });
}
