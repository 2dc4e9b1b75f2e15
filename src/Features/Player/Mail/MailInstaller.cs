/*
 * Binds the mail service with its data and config in a container of its own, and the template,
 * gift and cheat bindings beside it.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Mail;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Gifts;

namespace Brimvale.Features.Mail;

public sealed class MailInstaller : Installer
{
    public override void InstallBindings()
    {
        // Eager, because the constructor of MailService is what subscribes to loading, sign-in and
        // the clock.
        Container.Bind<IMailService>().To<MailService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<MailData>();
            sub.Bind<MailRepository>();
            sub.Bind<AskedGiftsData>();
            sub.Bind<AskedGifts>();
            sub.Bind<LeftPrizesData>();
            sub.Bind<LeftPrizes>();
            sub.Bind<MailConfig>().FromDefinition();
        });
        Container.Bind<ILetterTemplateProvider>().To<LetterTemplateProvider>();
        // An earlier binding of the gift service or gift rewards stays in force.
        Container.Bind<IGiftService>().To<GiftService>().IfNotBound();
        Container.Bind<IGiftRewards>().To<GiftRewards>().IfNotBound();
        Container.Bind<ICheatPage>().To<MailCheats>();
    }
}
