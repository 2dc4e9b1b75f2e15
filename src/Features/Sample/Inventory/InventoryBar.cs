using Brimvale.Engine.Interface;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Sample;

/// <summary>
/// Lies above the popups, so that one sees what they take and give. It gives way to the debug screen below them, and doesn't tell what a
/// turning wheel has granted.
/// </summary>
public sealed class InventoryBar : Component
{
    CanvasGroup _group;

    MonoSingletons _singletons;

    bool IsInTheWay => _singletons.Find<Debugger.DebugScreen>() is { Object.ActiveSelf: true }
        || World.Find<WheelOfFortune>() is { IsTurningToGrantedPrize: true };

    protected override void OnLateUpdate() => _group.Alpha = IsInTheWay ? 0 : 1;

    void Construct(MonoSingletons singletons) => _singletons = singletons;
}
