using System.Globalization;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Localization;

/// <summary>The texts themselves, for the whole program: labels need them before the saved language is known.</summary>
public sealed class TextsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInstance(SystemLanguage.Of(CultureInfo.CurrentUICulture.Name)).IfNotBound();
        Container.Bind<ILocalizationVocabulary>()
            .FromMethod(c => new LocalizationVocabulary(TextTable.LoadAll(c.Resolve<ContentFolder>()), c.Resolve<ILog>()));
        Container.Bind<InterfaceTexts>().AsSingle();
    }
}
