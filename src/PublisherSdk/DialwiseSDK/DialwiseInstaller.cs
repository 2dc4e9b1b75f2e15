/*
 * Registers the services of the remote configuration with the container, along with the SDK's
 * providers of player variables, its default items and a debugger page.
 */
using Brimvale.Engine.Injection;
using DW;
using Zarnok.Analytics;
using Zarnok.Debugging;

namespace Zarnok.Dialwise.Core;

/// <summary>The remote configuration. The host may add its own <see cref="IDialwiseDefaults"/> and variables.</summary>
public sealed class DialwiseInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<WebRequest>();
        Container.Bind<DialwisePersistentData>();
        Container.Bind<PemberkitVariables>().IfNotBound();
        // PemberkitVariables merges all providers into one map, so a key used by two of them keeps
        // only the later value.
        Container.Bind<IDialwiseFilledVariables>().To<DialwiseAcquisitionVariables>();
        Container.Bind<IDialwiseFilledVariables>().To<DialwiseAdsVariables>();
        Container.Bind<IDialwiseFilledVariables>().To<DialwiseSessionVariables>();
        Container.Bind<IDialwiseDefaults>().To<SdkDefaults>();
        Container.Bind<DialwiseAddress>();
        Container.Bind<DialwiseReader>();
        Container.Bind<DialwiseManager>();
        Container.BindDebuggerPage<ConfigurationDebugger>();
    }

    sealed class SdkDefaults : IDialwiseDefaults
    {
        /// <summary>
        /// Listing a class here lets a configuration name it, and sets the values that hold where
        /// the configuration is silent.
        /// </summary>
        public IEnumerable<object> GetBuiltInItems() => [new AnalyticsConfig(), new ShopManagementClass()];
    }
}
