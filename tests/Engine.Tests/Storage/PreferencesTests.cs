/*
 * Runs Preferences, AppFiles and FolderClaim against real files in a temporary folder made for the
 * test. Preferences is static and holds one open file, so a test calls Open, sets values, writes
 * them with Flush or Close, and calls Open again to see what truly reached the disk. Save asks for
 * a write that may come later, Flush writes at once and throws on failure, and Close writes
 * without throwing in the cases tried here. Many tests damage, move, link or lock files between
 * these calls to see what survives.
 */
using System.Text;

namespace Engine.Tests.Storage;

public sealed class PreferencesTests : EngineTest, IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no two cases share a folder.
    /// </summary>
    private readonly string m_folder = Directory.CreateTempSubdirectory("preferences-").FullName;

    /// <summary>
    /// The "user" folder doesn't exist at first: the store has to create it, and some tests put an
    /// obstacle in its place.
    /// </summary>
    private string FilePath => Path.Combine(m_folder, "user", "preferences.json");

    void IDisposable.Dispose()
    {
        // This is the inherited method, as an explicit implementation can't be called by its plain
        // name, so it doesn't recurse. The base cleans up while the folder still exists.
        Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    [Fact]
    public void ValuesKeepTheirTypeAndOutliveTheProgram()
    {
        Preferences.Open(FilePath);
        Preferences.SetString("text", "Gübi \"1\"\n");
        Preferences.SetInt("number", 7);
        // JSON has no number for infinity, so the value needs another form in the file to come
        // back.
        Preferences.SetFloat("float", float.PositiveInfinity);
        Preferences.SetString("changed", "text");
        // A key holds one value of one type: the number replaces the text, which then reads as "".
        Preferences.SetInt("changed", 3);
        Preferences.SetInt("gone", 3);
        Preferences.DeleteKey("gone");
        Preferences.Flush();

        Preferences.Open(FilePath);
        Assert.Equal("Gübi \"1\"\n", Preferences.GetString("text"));
        // Reading with another type gives the fallback, without conversion: the stored 7 is
        // neither "7" nor 7f.
        Assert.Equal((7, "none", 2f), (Preferences.GetInt("number"), Preferences.GetString("number", "none"), Preferences.GetFloat("number", 2)));
        Assert.Equal(float.PositiveInfinity, Preferences.GetFloat("float"));
        Assert.Equal((3, ""), (Preferences.GetInt("changed"), Preferences.GetString("changed")));
        Assert.False(Preferences.HasKey("gone"));

        Preferences.DeleteAll();
        Preferences.Flush();
        Preferences.Open(FilePath);
        Assert.False(Preferences.HasKey("text"));
    }

    [Fact]
    public void ChangesReachTheDiskWithoutAFlush()
    {
        Preferences.Open(FilePath);
        Preferences.SetInt("a", 1);
        Preferences.Save();

        // Save may return before the file is there, so this polls, for at most ten seconds.
        Assert.True(SpinWait.SpinUntil(() => File.Exists(FilePath), TimeSpan.FromSeconds(10)));
    }

    /// <summary>
    /// The samples are an empty file, one cut off in the middle, a value of the wrong type, and
    /// nulls at three depths. The last four are valid JSON, so parsing alone doesn't reveal them.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"texts\":{\"a\":\"b")]
    [InlineData("{\"integers\":{\"a\":\"b\"}}")]
    [InlineData("null")]
    [InlineData("{\"texts\":null}")]
    [InlineData("{\"texts\":{\"a\":null}}")]
    public void ADamagedFileIsSetAside(string damaged)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        File.WriteAllText(FilePath, damaged);
        Preferences.Open(FilePath);
        Preferences.SetInt("new", 1);
        Preferences.Flush();

        // No earlier version exists to fall back on, so the result is Lost rather than Repaired.
        Assert.Equal(FileDamage.Lost, Preferences.Damage);
        Assert.Contains("set aside", Assert.Single(Errors));
        // The unreadable file is kept beside the new one under another name, its content
        // unchanged.
        var aside = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(FilePath)!, "*damaged*"));
        Assert.Equal(damaged, File.ReadAllText(aside));
        Preferences.Open(FilePath);
        Assert.Equal(1, Preferences.GetInt("new"));
    }

    /// <summary>A changed byte may leave a text that reads well and says something else.</summary>
    [Fact]
    public void WhateverByteIsDamagedTheFileBeforeStandsIn()
    {
        Preferences.Open(FilePath);
        // The second Flush puts 2 into the file and leaves the version with 1 as ".previous".
        for (var value = 1; value <= 2; value++)
        {
            Preferences.SetInt("number", value);
            Preferences.Flush();
        }
        Preferences.Close();
        var whole = File.ReadAllBytes(FilePath);
        var previous = File.ReadAllBytes(FilePath + ".previous");

        for (var at = 0; at < whole.Length; at++)
        {
            var damaged = whole.ToArray();
            // Flipping the lowest bit turns a digit 2 into a 3, which still parses, so the damage
            // must be found by some check of the content.
            damaged[at] ^= 1;
            File.WriteAllBytes(FilePath, damaged);
            Preferences.Open(FilePath);
            Assert.Equal((1, FileDamage.Repaired), (Preferences.GetInt("number"), Preferences.Damage));
            Preferences.Close();
            // Closing after a repair must not push the damaged file over the good earlier one, or
            // the next round would have nothing to restore from.
            Assert.Equal(previous, File.ReadAllBytes(FilePath + ".previous"));
        }
    }

    [Fact]
    public void AFileStaysWholeWhenItsLineEndsAreTurnedAndAMarkStandsBeforeIt()
    {
        Preferences.Open(FilePath);
        // The line break inside the value is stored escaped, so changing the file's own line ends
        // can't alter it.
        Preferences.SetString("text", "two\r\nlines");
        Preferences.Close();
        Assert.DoesNotContain("\r", File.ReadAllText(FilePath));
        // Encoding.UTF8 makes WriteAllText put a byte order mark first. With the extra line at the
        // end, the bytes differ in three ways but must count as undamaged.
        File.WriteAllText(FilePath, File.ReadAllText(FilePath).ReplaceLineEndings("\r\n") + "\r\n", Encoding.UTF8);

        Preferences.Open(FilePath);
        Assert.Equal(("two\r\nlines", FileDamage.None), (Preferences.GetString("text"), Preferences.Damage));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("")]
    [InlineData("\uFEFF{}")]
    public void AFileThatIsKeptElsewhereStaysThere(string content)
    {
        if (OperatingSystem.IsWindows())
            return; // only administrators and developers may make links there
        var folder = Directory.CreateDirectory(Path.Combine(m_folder, "shared")).FullName;
        var shared = Path.Combine(folder, "state.json");
        File.WriteAllText(shared, content);
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        File.CreateSymbolicLink(FilePath, shared);
        Preferences.Open(FilePath);
        Preferences.SetInt("number", 7);
        Preferences.Close();

        // Opening the target directly shows that the write went through the link and didn't
        // replace it with a file.
        Preferences.Open(shared);
        Assert.Equal(7, Preferences.GetInt("number"));
        Preferences.Close();

        // The link now points nowhere. Saving must not recreate the missing folder, or a second
        // state would grow beside the one on the absent drive.
        Directory.Move(folder, folder + " on a drive that isn't there");
        Preferences.Open(FilePath);
        Preferences.SetInt("number", 1);
        Preferences.Close();
        Assert.False(Directory.Exists(folder));
    }

    /// <summary>With its drive, or as somebody opens its folder to this user.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatComesOnlyAfterTheStartIsNotOverwritten(bool isFolderThere)
    {
        Preferences.Open(FilePath);
        Preferences.SetInt("number", 7);
        Preferences.Close();
        var (folder, drive) = (Path.GetDirectoryName(FilePath)!, Path.Combine(m_folder, "drive"));
        // The saved 7 goes out of reach, and an obstacle takes its place: either a directory where
        // the ".new" file would be written, or a file where the folder should be.
        Directory.Move(folder, drive);
        if (isFolderThere)
            Directory.CreateDirectory(FilePath + ".new"); // nothing can be written there
        else
            File.WriteAllText(folder, "no folder can be made here");

        Preferences.Open(FilePath);
        Preferences.SetInt("number", 1);
        Assert.ThrowsAny<Exception>(Preferences.Flush);
        if (isFolderThere)
            Directory.Delete(folder, recursive: true);
        else
            File.Delete(folder);
        Directory.Move(drive, folder);
        // The obstacle is gone, but a file has appeared that this session never read. Flush must
        // still refuse, or the 1 would overwrite the stored 7.
        Assert.ThrowsAny<IOException>(Preferences.Flush);
        Preferences.Close();

        Preferences.Open(FilePath);
        Assert.Equal(7, Preferences.GetInt("number"));
    }

    [Fact]
    public void TheLinksOfAStrangersSavedGameChangeNoOtherFile()
    {
        if (OperatingSystem.IsWindows())
            return; // only administrators and developers may make links there
        const string Text = "# what the shell runs at its start\n";
        var other = Path.Combine(m_folder, "profile");
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        File.WriteAllText(other, Text);
        // Unlike a link at the preferences path itself, which is followed, links at these names
        // must be neither read nor written through. One is the name used while writing, the others
        // are an AppFiles file and a list of lines.
        foreach (var link in new[] { FilePath + ".new", Path.Combine(m_folder, "State.json"), Path.Combine(m_folder, "lines") })
            File.CreateSymbolicLink(link, other);
        Preferences.Open(FilePath);
        Preferences.SetString("text", "$(command)");
        Preferences.Close();
        AppFiles.Open(m_folder);
        AppFiles.AddLine("lines", "$(command)");

        // The linked text counts as absent; the Write after it puts a file of its own there.
        Assert.Null(AppFiles.Read("State.json"));
        AppFiles.Write("State.json", "$(command)");
        Assert.Equal("$(command)", AppFiles.Read("State.json"));
        Assert.Equal((Text, "$(command)"), (File.ReadAllText(other), Assert.Single(AppFiles.ReadLines("lines"))));
    }

    [Fact]
    public void FilesBesideThePreferencesOutliveDamageToo()
    {
        AppFiles.Open(m_folder);
        AppFiles.Write("Shop/State", "one");
        AppFiles.Write("Shop/State", "two");
        // A cut-off write is imitated. Read must notice it and return the version before.
        File.WriteAllText(Path.Combine(m_folder, "Shop", "State"), "#tw");
        Assert.Equal("one", AppFiles.Read("Shop/State"));

        // These are 2.5 million characters. The file is trimmed as it grows, dropping old lines
        // and keeping the newest last.
        for (var line = 0; line < 2500; line++)
            AppFiles.AddLine("lines", line.ToString().PadLeft(1000));
        var kept = AppFiles.ReadLines("lines");
        Assert.InRange(kept.Length, 500, 1100);
        Assert.EndsWith("2499", kept[^1]);
    }

    [Fact]
    public void AFileThatAnotherProgramHoldsForAMomentIsWrittenAndRead()
    {
        AppFiles.Open(m_folder);
        AppFiles.Write("state", "one");
        HoldForAMoment("state.new");
        AppFiles.Write("state", "two");
        HoldForAMoment("state");
        Assert.Equal("two", AppFiles.Read("state"));

        // The file is opened on the calling thread, so it is surely locked when this returns.
        // Another thread lets go 20 ms later, and the Write or Read that follows has to outlast
        // that.
        void HoldForAMoment(string name)
        {
            var held = new FileStream(Path.Combine(m_folder, name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            new Thread(() =>
            {
                Thread.Sleep(20);
                held.Dispose();
            }).Start();
        }
    }

    [Fact]
    public void AFolderIsHeldByOneCopyAtATime()
    {
        // A second claim gives null while the first is held; disposing the first frees the folder
        // again.
        using (Assert.IsType<FolderClaim>(FolderClaim.Take(m_folder)))
            Assert.Null(FolderClaim.Take(m_folder));
        using var next = FolderClaim.Take(m_folder);
        Assert.NotNull(next);
    }

    [Fact]
    public void OthersOnTheMachineCantLookIntoANewPrivateFolder()
    {
        var folder = Path.Combine(m_folder, "data", "game");
        using var claim = FolderClaim.Take(folder, isPrivate: true);
        Assert.True(File.Exists(Path.Combine(folder, "InUse")));
        // This is mode 700: the owner may do everything, group and others nothing.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
    }

    [Fact]
    public async Task AClosedFileIsNeverTouchedAgain()
    {
        Preferences.Open(FilePath);
        using var stop = new CancellationTokenSource();
        // This task keeps changing and saving without pause, so saves are likely to be under way
        // when Close runs. After Close returns, the bytes must not change, even though SetInt and
        // Save are still being called.
        var busy = Task.Run(() =>
        {
            for (var value = 0; !stop.IsCancellationRequested; value++)
            {
                Preferences.SetInt("value", value);
                Preferences.Save();
            }
        });
        for (var i = 0; i < 30; i++)
        {
            Preferences.Open(FilePath);
            Thread.Sleep(1);
            Preferences.Close();
            var closed = File.Exists(FilePath) ? File.ReadAllBytes(FilePath) : [];
            Thread.Sleep(2);
            Assert.Equal(closed, File.Exists(FilePath) ? File.ReadAllBytes(FilePath) : []);
        }
        await stop.CancelAsync();
        // Awaiting brings up any exception from the task and makes sure it has ended before the
        // folder is deleted.
        await busy;
    }

    [Fact]
    public void AFlushThatFailsSaysSoAndLosesNothing()
    {
        Preferences.Open(FilePath);
        // A file under the folder's name keeps the folder from being made.
        File.WriteAllText(Path.GetDirectoryName(FilePath)!, "a file where the folder should be");
        Preferences.SetInt("a", 1);
        Assert.ThrowsAny<IOException>(Preferences.Flush);
        Assert.NotEmpty(Preferences.Failure);

        File.Delete(Path.GetDirectoryName(FilePath)!);
        // The value from before the failure is still held, so a plain retry writes it and clears
        // Failure.
        Preferences.Flush();
        Assert.True(File.Exists(FilePath));
        Assert.Empty(Preferences.Failure);
    }
}
