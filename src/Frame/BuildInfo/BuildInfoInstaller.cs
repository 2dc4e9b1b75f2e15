using Brimvale.Engine.Injection;
using Zarnok.Dialwise.Core;

namespace Brimvale.Features.BuildInfo;

public sealed class BuildInfoInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<BuildInfoService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<BuildInfoData>();
            sub.Bind<BuildInfoRepository>();
        });
        Container.Bind<IDialwiseFilledVariables>().To<DialwiseBuildVariables>();
        Container.Bind<IDialwiseFilledVariables>().To<DialwiseCurrenciesVariables>();
    }
}
