using Brimvale.Engine.Injection;

namespace Zarnok.Debugging;

public static class DebuggerPages
{
    /// <summary>
    /// Lists a page in the debugger for as long as this container lives. The page is made, with that container's services, when the
    /// debugger is next opened. A release has no debugger, and there nothing is bound.
    /// </summary>
    public static void BindDebuggerPage<T>(this Container container) where T : CustomDebugger
    {
        if (container.HasBinding<Debugger>()) container.Bind<Listing<T>>().Eager();
    }

    sealed class Listing<T> : IDisposable where T : CustomDebugger
    {
        readonly Debugger _debugger;
        readonly Func<CustomDebugger> _make;

        public Listing(Debugger debugger, Container container)
        {
            (_debugger, _make) = (debugger, () => container.Create<T>());
            debugger.AddPage(_make);
        }

        public void Dispose() => _debugger.RemovePage(_make);
    }
}
