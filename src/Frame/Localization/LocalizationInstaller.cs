/*
 * Binds the language's data, repository and service, and ties the service to the labels as it is
 * made.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Localization;

/// <summary>The player's saved language, which the labels then follow; needs <see cref="TextsInstaller"/>.</summary>
public sealed class LocalizationInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<LocalizationData>().AsSingle();
        Container.Bind<ILocalizationRepository>().To<LocalizationRepository>().AsSingle();
        // Made eagerly, or the labels would not follow the save until something asked for the
        // service.
        Container.Bind<ILocalizationService>().FromMethod(CreateService).Eager();
    }

    static ILocalizationService CreateService(Container container)
    {
        var service = container.Create<LocalizationService>();
        var labels = container.Resolve<InterfaceTexts>();
        service.OnCurrentLanguageCodeChanged += () => labels.Show(service.GetCurrentLanguageCode());
        // The handler above misses a language settled during construction, so it is applied once
        // by hand.
        labels.Show(service.GetCurrentLanguageCode());
        return service;
    }
}
