using Brimvale.Engine.Injection;

namespace Zarnok.Debugging;

public sealed class DebuggerInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<Debugger>();
}
