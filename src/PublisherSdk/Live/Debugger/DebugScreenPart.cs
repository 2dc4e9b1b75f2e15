/*
 * Gives each part its services through Construct, which must run before the properties are read.
 */
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

/// <summary>A component on the debug screen.</summary>
public abstract class DebugScreenPart : Component
{
    MonoSingletons _singletons;

    protected Kestrova Kestrova { get; private set; }

    protected DebuggerResets Resets { get; private set; }

    /// <summary>
    /// Looked up at each use; the screen has to exist by then.
    /// </summary>
    protected DebugScreen Screen => _singletons.Instance<DebugScreen>()!;

    void Construct(Kestrova kestrova, DebuggerResets resets, MonoSingletons singletons) =>
        (Kestrova, Resets, _singletons) = (kestrova, resets, singletons);
}
