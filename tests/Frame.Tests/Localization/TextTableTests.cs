/*
 * Guards the game's translation tables, both the parser and the content itself. The first tests
 * feed TextTable.Parse made-up rows and expect errors that say where and why. The others read the
 * real content folder, and the last also reads the sources next to it, so a mistake in a table,
 * template, data file or call fails here. Those gather their findings into one message, so that a
 * single run shows them together.
 */
using System.Text;
using System.Text.RegularExpressions;
using Brimvale.Features.Localization;

namespace Brimvale.Frame.Tests.Localization;

public sealed class TextTableTests
{
    static readonly string Header = $"key\t{string.Join('\t', TextTable.Languages)}";

    readonly ContentFolder _content = ContentFolder.Locate();

    [Theory]
    [InlineData("play Play Jouer", "no English text")]
    [InlineData("play\t1\t2\t3\t4\t5\t6\t7\t8\t9\t10\t11\t12\t13", "13 texts for 12 languages")]
    public void AWrongRowNamesItsFileAndLine(string row, string cause)
    {
        var error = Assert.Throws<ContentException>(() => TextTable.Parse("hub.tsv", [Header, "", row]));
        Assert.StartsWith("hub.tsv(3)", error.Message);
        Assert.Contains(cause, error.Message);
    }

    /// <summary>
    /// Works only while German and Dutch are neighbours in TextTable.Languages; otherwise Replace
    /// changes nothing and no exception comes.
    /// </summary>
    [Fact]
    public void ColumnsInAnotherOrderAreRefused() =>
        Assert.Throws<ContentException>(() => TextTable.Parse("hub.tsv", [Header.Replace("German\tDutch", "Dutch\tGerman")]));

    [Fact]
    public void EveryTextIsThereOnceInAllLanguagesWithTheSamePlaceholders()
    {
        var keys = new HashSet<string>();
        var faults = new StringBuilder();
        foreach (var (key, texts, file, line) in TextTable.LoadAll(_content))
        {
            var place = $"{file}({line}): {key}";
            if (!keys.Add(key)) faults.AppendLine($"{place} is there twice");
            foreach (var (i, language) in TextTable.Languages.Index())
            {
                // A row may be shorter than the list of languages, hence ElementAtOrDefault. This
                // check has to stay first, as the branches after it index texts[i] directly.
                if (string.IsNullOrWhiteSpace(texts.ElementAtOrDefault(i))) faults.AppendLine($"{place} lacks {language}");
                else if (Placeholders(texts[i]) != Placeholders(texts[0]))
                    faults.AppendLine($"{place} has other placeholders in {language}");
                else if (texts[i].Contains('’')) faults.AppendLine($"{place} has a curly apostrophe in {language}");
            }
        }
        Assert.True(faults.Length == 0, faults.ToString());
    }

    // A key is a dotted word such as "settings.title" in quotes; in code only where it is translated on the spot.
    [Fact]
    public void EveryKeyThatTemplatesDataOrCodeUseExists()
    {
        // Requires at least one dot, so "play" is not looked at, and the lookbehind drops file
        // names such as "hub.tsv".
        const string Key = @"""([a-z][\w-]*(?:\.[\w-]+)+)""(?<!\.(?:xml|json|csv|tsv|svg|txt)"")";
        // In templates and data a key follows "=" or ":", except in attributes whose names end in
        // Animation.
        var inContent = new Regex($@"(?:(?<!Animation)=|:\s*){Key}");
        var inCode = new Regex($@"(?:GetTranslation\(|\.Key = ){Key}");
        var known = TextTable.LoadAll(_content).Select(entry => entry.Key).ToHashSet();
        var files = _content.Files("", "*.xml").Concat(_content.Files("data", "*.json")).Select(path => (path, pattern: inContent))
            .Concat(_content.Files("../src", "*.cs").Select(path => (path, pattern: inCode)));

        var unknown = string.Join('\n',
            from file in files
            from match in file.pattern.Matches(File.ReadAllText(file.path))
            where !known.Contains(match.Groups[1].Value)
            select $"{_content.NameOf(file.path)}: {match.Groups[1].Value}");

        Assert.True(unknown == "", unknown);
    }

    /// <summary>
    /// Sorted and without repeats, so a translation may reorder or repeat its values: "{1} of {0}"
    /// and "{0}/{1}" both give "{0}{1}". A format inside the braces counts, so "{0}" and "{0:N0}"
    /// differ.
    /// </summary>
    static string Placeholders(string text) =>
        string.Concat(Regex.Matches(text, @"\{[^}]*\}").Select(match => match.Value).Distinct().Order());
}
