/*
 * Turns a line of a script into a step that can be played later. Read looks the first word up
 * among the methods marked with DialogueCommand and converts the remaining words to their
 * parameters, so mistakes show while the script is loaded. They leave as FormatException, which
 * DialogueProject reports with the line's number. The runner presents a step without a command as
 * speech and hands the others a receiver through Call.
 */
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Game.DialougeSystem;

/// <summary>One line of a script: a command with its arguments, or a text that is said.</summary>
public sealed record DialogueStep(MethodInfo? Command, object?[] Arguments)
{
    const string Say = "say";

    /// <summary>
    /// GetMethods finds public methods only. Names must be unique across these four classes, or
    /// ToDictionary throws and the class can't be used.
    /// </summary>
    static readonly Dictionary<string, MethodInfo> Commands = (from type in (Type[])[typeof(GeneralCCommands), typeof(NarractiveBossRed), typeof(NarractiveCommands), typeof(NarractiveConversation)]
                                                               from method in type.GetMethods()
                                                               let command = method.GetCustomAttribute<DialogueCommandAttribute>()
                                                               where command is not null
                                                               select (command.Name, method)).ToDictionary();

    /// <summary>What is said: a key, or the text itself.</summary>
    public string Text => (string)Arguments[0]!;
    /// <summary>They fill its slots.</summary>
    public IEnumerable<string> Variables => Arguments.Skip(1).Cast<string>();

    /// <exception cref="FormatException">The line is none.</exception>
    public static DialogueStep Read(string line)
    {
        var (name, rest) = Split(line);
        // "say Hi $gold $gems" gives "Hi", "$gold" and "$gems". The names keep their $, and the
        // runner looks them up with it.
        if (name == Say) return new(null, [.. rest.Split(" $").Select(static (part, i) => i == 0 ? part : "$" + part)]);
        if (!Commands.TryGetValue(name, out var command)) throw new FormatException($"there is no command \"{name}\"");
        var parameters = command.GetParameters();
        var arguments = new object?[parameters.Length];
        for (var i = 0; i < arguments.Length; i++)
        {
            // The last one takes all that is left: names have blanks.
            (var word, rest) = i < arguments.Length - 1 ? Split(rest) : (rest, "");
            // A missing word arrives as "": a string parameter takes it, a number refuses it.
            arguments[i] = parameters[i].ParameterType == typeof(string) ? word : Convert(word, parameters[i]);
        }
        // Something can be left over only when the command has no parameters, as the last one
        // takes the rest.
        return rest == "" ? new(command, arguments) : throw new FormatException($"\"{name}\" takes no \"{rest}\"");
    }

    /// <param name="receiver">Of the class that has the command.</param>
    public void Call(object? receiver)
    {
        // Invoke wraps what the command throws; the inner error is thrown on with its own stack
        // trace, so the log shows where it happened.
        try { Command!.Invoke(receiver, Arguments); }
        catch (TargetInvocationException error) { ExceptionDispatchInfo.Throw(error.InnerException!); }
    }

    static object Convert(string word, ParameterInfo parameter)
    {
        try { return System.Convert.ChangeType(word, parameter.ParameterType, CultureInfo.InvariantCulture); }
        catch (Exception error) when (error is FormatException or OverflowException) { throw new FormatException($"{parameter.Name} can't be \"{word}\""); }
    }

    static (string Word, string Others) Split(string text)
    {
        var end = text.IndexOf(' ');
        return end < 0 ? (text, "") : (text[..end], text[end..].Trim());
    }
}
