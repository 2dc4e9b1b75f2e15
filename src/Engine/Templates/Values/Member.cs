using System.Collections.Concurrent;
using System.Reflection;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>A field, property or event that a content file can fill, with its setter.</summary>
sealed class Member
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    const int Unfit = 100;

    static readonly ConcurrentDictionary<(Type, string), Member?> Known = new();
    static readonly ConcurrentDictionary<Type, (MemberInfo Member, MemberInfo Writer)[]> WritableByType = new();

    Member(MemberInfo writer)
    {
        Writer = writer;
        Type = writer is FieldInfo field ? field.FieldType : ((MethodInfo)writer).GetParameters()[0].ParameterType;
        Set = SetterOf(writer);
    }

    /// <summary>The field, or the method that sets it.</summary>
    public MemberInfo Writer { get; }

    public Type Type { get; }
    public Action<object, object?> Set { get; }

    /// <summary>
    /// The member for the word <c>size</c>: a public <c>Size</c>, else <c>size</c>, <c>_size</c> or a hidden <c>Size</c>. The word
    /// <c>click</c> also finds the events <c>Clicked</c> and <c>OnClick</c>.
    /// </summary>
    public static Member? Find(Type owner, string word) => Known.GetOrAdd((owner, word), static key => Search(key.Item1, key.Item2));

    public static Member Get(Type owner, DataNode field) => Find(owner, field.Name) ?? throw Unknown(owner, field, []);

    public static ContentException Unknown(Type owner, DataNode field, IEnumerable<string> otherWords)
    {
        var hint = Spelling.Hint(field.Name, Writable(owner).Select(entry => entry.Member.Name).Concat(otherWords));
        return field.Error($"{owner.ReadableName()} has no field '{field.Name}'{hint}");
    }

    static Member? Search(Type owner, string word)
    {
        // The start looks up thousands of words, each among dozens of members, so nothing is made for a member.
        var hidden = $"_{word}";
        string[] raised = [$"{word}ed", $"{word}d", $"On{word}"];
        MemberInfo? best = null;
        var bestRank = Unfit;
        foreach (var (member, writer) in Writable(owner))
        {
            // An event comes before the hidden field of the same name that holds its listeners.
            var rank = Rank(member, writer) * 2 + (member is EventInfo ? 0 : 1);
            if (rank < bestRank) (best, bestRank) = (writer, rank);
        }

        return best == null ? null : new Member(best);

        int Rank(MemberInfo member, MemberInfo writer)
        {
            bool Is(string name) => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase);

            if (Is(word) && writer is MethodInfo { IsPublic: true } or FieldInfo { IsPublic: true }) return 0;
            if (Is(word)) return member.Name == word ? 1 : 3;
            if (Is(hidden)) return 2;
            return member is EventInfo && Array.Exists(raised, Is) ? 1 : Unfit;
        }
    }

    // The engine's own bookkeeping in Component is no word of a template.
    static (MemberInfo Member, MemberInfo Writer)[] Writable(Type owner) => WritableByType.GetOrAdd(owner, static type =>
    [
        .. from member in type.GetMembers(Declared)
           let writer = WriterOf(member)
           where writer != null && (type != typeof(Component) || writer is MethodInfo { IsPublic: true })
           select (member, writer!),
        .. type.BaseType is { } basis ? Writable(basis) : [],
    ]);

    static MemberInfo? WriterOf(MemberInfo member) => member switch
    {
        FieldInfo field when field.Name[0] != '<' => field,
        EventInfo listeners => listeners.AddMethod,
        PropertyInfo property when property.GetIndexParameters().Length == 0 =>
            (MemberInfo?)property.SetMethod ?? property.DeclaringType!.GetField($"<{property.Name}>k__BackingField", Declared),
        _ => null,
    };

    // Generated code would be a little faster, but compiling it holds up the frame in which a screen first opens.
    static Action<object, object?> SetterOf(MemberInfo writer)
    {
        if (writer is FieldInfo field) return field.SetValue;
        var method = MethodInvoker.Create((MethodInfo)writer);
        return (owner, value) => method.Invoke(owner, value);
    }
}
