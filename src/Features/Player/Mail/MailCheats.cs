/*
 * Puts test letters and a test gift within reach of a cheat page. The letters go straight to the
 * mail service with a ready template, while the gift goes through the gift service and reports
 * either outcome in a popup.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Mail;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Features.Gifts;

namespace Brimvale.Features.Mail;

public sealed class MailCheats(IMailService mail, ILetterTemplateProvider templates, IGiftService gifts, IRewardsService rewards,
    IDateTimeService time, IPopupTextMessageService messages) : ICheatPage
{
    public string Title => "Mail";

    /// <summary>
    /// The counts are read when the page asks for its cheats; the button actions run only when
    /// used.
    /// </summary>
    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatNote($"{mail.GetLetters().Count} letters, {mail.GetDeletedLetters().Count} thrown away"),
        new CheatButton("A letter with five rewards", () => Post(templates.GetBattleRushEndTemplate(), FiveRewards())),
        new CheatButton("A letter with nothing in it", () => Post(templates.GetSpecialDaysEventEndTemplate(), null)),
        new CheatText("A gift of one of this item", "1", SendGift),
    ];

    List<IReward> FiveRewards() =>
    [
        rewards.CreateCoinsReward(500), rewards.CreateDiamondsReward(20), rewards.CreateHeroTokensReward(30),
        rewards.CreatePetEggsReward(4), rewards.CreatePetFoodReward(50),
    ];

    /// <summary>
    /// A new guid for each press, since the mail service turns down one that it already shows,
    /// holds or has deleted.
    /// </summary>
    void Post(LetterTemplateWithParameters template, List<IReward>? content) =>
        mail.CreateLetter(Guid.NewGuid().ToString(), template, time.ServerNow, content);

    /// <summary>
    /// The typed text becomes the key of a single item with the count 1.
    /// </summary>
    void SendGift(string item) => gifts.SendGiftsDebug([new GiftContentInfo(null, new Dictionary<string, int> { [item] = 1 })], "",
        () => messages.ShowMessage("It arrives at the next start."), () => messages.ShowMessage("The server has not taken it."), true);
}
