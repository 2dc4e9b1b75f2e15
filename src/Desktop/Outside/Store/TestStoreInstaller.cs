using Brimvale.Engine.Injection;
using Zarnok.Debugging;

namespace Brimvale.Desktop.Outside;

/// <summary>What the test store needs of the game's own services.</summary>
public sealed class TestStoreInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<TestStoreNotices>();
        if (Container.HasBinding<Debugger>()) Container.Bind<PlainGoods>();
        Container.BindDebuggerPage<StoreDebugger>();
    }
}
