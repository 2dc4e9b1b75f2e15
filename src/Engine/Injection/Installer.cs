namespace Brimvale.Engine.Injection;

/// <summary>Adds the bindings of one module to a container.</summary>
public interface IInstaller
{
    void InstallInto(Container container);
}

/// <summary>An installer that is a plain class; a scene file may fill its fields, and <c>Construct</c> gets what is bound so far.</summary>
public abstract class Installer : IInstaller
{
    protected Container Container { get; private set; }

    public abstract void InstallBindings();

    void IInstaller.InstallInto(Container container)
    {
        Container = container;
        InstallBindings();
    }
}
