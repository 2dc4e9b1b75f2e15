using Brimvale.Engine.Interface;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>Lies above the popups, so that one sees what they take and give, but gives way to the debug screen below them.</summary>
public sealed class InventoryBar : Component
{
    CanvasGroup _group;

    MonoSingletons _singletons;

    protected override void OnUpdate() => _group.Alpha = _singletons.Find<Debugger.DebugScreen>() is { Object.ActiveSelf: true } ? 0 : 1;

    void Construct(MonoSingletons singletons) => _singletons = singletons;
}
