using Brimvale.Common.Mail;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Mail;

public sealed class MailInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IMailService>().To<MailService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<MailData>();
            sub.Bind<MailRepository>();
            sub.Bind<MailConfig>().FromDefinition();
        });
        Container.Bind<ILetterTemplateProvider>().To<LetterTemplateProvider>();
    }
}
