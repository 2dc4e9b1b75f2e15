/*
 * Checks that a listed word is found anywhere in a name, whatever its case, but not across a
 * blank.
 */
using Brimvale.Features.ProfanityFilter;

namespace Brimvale.Frame.Tests.ProfanityFilter;

public sealed class ProfanityFilterServiceTests
{
    sealed class Words : IProfanityFilterConfig
    {
        /// <summary>
        /// The empty lines matter: every string contains the empty one, so if they counted as
        /// words, "Yasuhiro" would be refused.
        /// </summary>
        public string GetBadWordsFile() => "Imp\r\n\r\ntoad\r\n";
    }

    [Theory]
    [InlineData("sIMPle", true)]
    [InlineData("Toadking", true)]
    [InlineData("i mp", false)]
    [InlineData("Yasuhiro", false)]
    public void AListedWordCountsAnywhereAndEmptyLinesDoNot(string name, bool refused) =>
        Assert.Equal(refused, new ProfanityFilterService(new Words(), new MemoryLog()).ContainsBadWord(name));
}
