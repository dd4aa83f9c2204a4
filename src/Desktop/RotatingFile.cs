using Toybox;

namespace Mislaid.Desktop;

/// <summary>Lines of text that begin a new file at each start and whenever one grows too long. A few old ones are kept.</summary>
sealed class RotatingFile : IDisposable
{
    const int OldFiles = 4;
    const long MostBytes = 2_000_000;

    readonly string _folder, _name, _ending;
    readonly Lock _gate = new();
    StreamWriter? _file;

    /// <summary>Throws when the folder can't be written.</summary>
    public RotatingFile(string folder, string name, string ending)
    {
        (_folder, _name, _ending) = (Directory.CreateDirectory(folder).FullName, name, ending);
        _file = OpenNext();
    }

    public string Name => NameOf(0);

    /// <summary>From any thread.</summary>
    public void WriteLine(string line)
    {
        lock (_gate)
        {
            if (_file is null) return;
            try
            {
                if (_file.BaseStream.Position > MostBytes)
                {
                    _file.Dispose();
                    _file = OpenNext();
                }
                _file.WriteLine(line);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // A full disk must not end the game.
                _file = null;
                Log.Error($"{Name} stops here: {error.Message}");
            }
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _file?.Dispose();
            _file = null;
        }
    }

    StreamWriter OpenNext()
    {
        for (var i = OldFiles; i > 0; i--)
            if (File.Exists(NameOf(i - 1))) File.Move(NameOf(i - 1), NameOf(i), overwrite: true);
        return new(new FileStream(Name, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete)) { AutoFlush = true };
    }

    string NameOf(int age) => Path.Combine(_folder, age == 0 ? $"{_name}{_ending}" : $"{_name}.{age}{_ending}");
}
