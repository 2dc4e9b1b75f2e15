/*
 * Picks a command by the first word, hands it the remaining words and returns its number as the
 * exit code of the process. A new command needs a case here and its usage in the default branch.
 */
using Brimvale.Balance;

switch (args)
{
    // The whole first word must match, so raid and raid-rounds can't be confused. From chapters 8
    // --runs 20, the command gets 8, --runs and 20.
    case ["boards", .. var rest]:
        return BoardsCommand.Run(rest, Console.Out);
    case ["career", .. var rest]:
        return CareerCommand.Run(rest, Console.Out);
    case ["chapters", .. var rest]:
        return ChaptersCommand.Run(rest, Console.Out);
    case ["league", .. var rest]:
        return LeagueCommand.Run(rest, Console.Out);
    case ["mixtures", .. var rest]:
        return MixturesCommand.Run(rest, Console.Out);
    case ["raid", .. var rest]:
        return RaidCommand.Run(rest, Console.Out);
    case ["raid-rounds", .. var rest]:
        return RaidRoundsCommand.Run(rest, Console.Out);
    case ["rush", .. var rest]:
        return RushCommand.Run(rest, Console.Out);
    case ["waves", .. var rest]:
        return WavesCommand.Run(rest, Console.Out);
    case ["sessions", .. var rest]:
        return SessionsCommand.Run(rest, Console.Out);
    // No words at all end up here as well. The help goes to the error stream, so redirected
    // results stay free of it, and 2 is also what commands return for words they can't read.
    default:
        Console.Error.WriteLine(SessionsCommand.Usage);
        Console.Error.WriteLine(CareerCommand.Usage);
        Console.Error.WriteLine(ChaptersCommand.Usage);
        Console.Error.WriteLine(LeagueCommand.Usage);
        Console.Error.WriteLine(MixturesCommand.Usage);
        Console.Error.WriteLine(RaidCommand.Usage);
        Console.Error.WriteLine(RaidRoundsCommand.Usage);
        Console.Error.WriteLine(RushCommand.Usage);
        Console.Error.WriteLine(WavesCommand.Usage);
        Console.Error.WriteLine("boards [runs] [level ...]   measures how strongly each ball board multiplies");
        return 2;
}
