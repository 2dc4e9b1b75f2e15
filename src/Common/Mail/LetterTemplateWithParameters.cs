namespace Brimvale.Common.Mail;

public enum ELetterType
{
    TrophyPassSeasonEnded = 1,
    BattleRushEnded,
    SpecialDaysEventEnded,
    Gift,
    GuildQuestsEnded,
    GuildRaidEnded,
    GuildRaidFightRefused,
}

/// <summary>A kind of letter and the values for the placeholders of its title and text.</summary>
public sealed record LetterTemplateWithParameters(ELetterType LetterType, string[] TitleParameters, string[] DescriptionParameters);
