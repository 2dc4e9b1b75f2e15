using Brimvale.Engine.Injection;

namespace Zarnok.Debugging;

public sealed class DebuggerInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<DebuggerGate>();
        Container.Bind<Debugger>();
        Container.Bind<DebuggerWindow>();
        Container.BindDebuggerPage<LogDebugger>();
    }
}
