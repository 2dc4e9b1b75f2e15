using Brimvale.Engine.Injection;

namespace Brimvale.Common.Utilities;

public enum EEnvironmentType { Dev, Prod }

/// <summary>Installs one of two lists: the production one, unless the container names the development environment.</summary>
public sealed class EnvironmentBasedInstaller : Installer
{
    List<IInstaller> _devInstallers = [];
    List<IInstaller> _prodInstallers = [];
    EEnvironmentType _environmentType = EEnvironmentType.Prod;

    void Construct(EEnvironmentType environmentType = EEnvironmentType.Prod) => _environmentType = environmentType;

    public override void InstallBindings()
    {
        foreach (var installer in _environmentType == EEnvironmentType.Dev ? _devInstallers : _prodInstallers) Container.Install(installer);
    }
}
