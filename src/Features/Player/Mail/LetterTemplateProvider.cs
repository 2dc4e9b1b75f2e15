/*
 * Pairs a letter type with two lists of text parameters for the letters of ended seasons, events
 * and guild activities. It keeps no state and holds no texts: MailService looks those up by type
 * in MailConfig when it shows the letter.
 */
using Brimvale.Common.Mail;

namespace Brimvale.Features.Mail;

public sealed class LetterTemplateProvider : ILetterTemplateProvider
{
    /// <summary>
    /// The season number goes into both lists, so season 12 gives ["12"] twice.
    /// </summary>
    public LetterTemplateWithParameters GetTrophyPassSeasonEndTemplate(int seasonNumber) =>
        new(ELetterType.TrophyPassSeasonEnded, [$"{seasonNumber}"], [$"{seasonNumber}"]);

    public LetterTemplateWithParameters GetBattleRushEndTemplate() => new(ELetterType.BattleRushEnded, [], []);
    public LetterTemplateWithParameters GetSpecialDaysEventEndTemplate() => new(ELetterType.SpecialDaysEventEnded, [], []);
    public LetterTemplateWithParameters GetGuildQuestsEndedTemplate() => new(ELetterType.GuildQuestsEnded, [], []);
    public LetterTemplateWithParameters GetGuildRaidEndedTemplate() => new(ELetterType.GuildRaidEnded, [], []);
    public LetterTemplateWithParameters GetGuildRaidFightRefusedTemplate() => new(ELetterType.GuildRaidFightRefused, [], []);
}
