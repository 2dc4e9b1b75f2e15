namespace Brimvale.Engine.Injection;

/// <summary>An installer on an object of a scene, or under a <see cref="NestedContainer"/>, that binds the objects around it.</summary>
public abstract class ComponentInstaller : Component, IInstaller
{
    protected Container Container { get; private set; }

    public abstract void InstallBindings();

    void IInstaller.InstallInto(Container container)
    {
        Container = container;
        InstallBindings();
    }
}

/// <summary>Keeps a plain installer's place among the components of the object in which it was written.</summary>
sealed class PlainInstallerHolder(IInstaller installer) : ComponentInstaller
{
    public override void InstallBindings() => Container.Install(installer);
}
