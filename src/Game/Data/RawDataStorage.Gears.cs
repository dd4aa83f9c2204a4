/*
 * Turns the gear, merge, tag and building tables into records. Gears look up their skills in
 * Database.AllSkills, so the skills have to be loaded first. The merge step in turn needs
 * Database.AllGears filled, because it writes links, levels and weights into those same gear
 * objects instead of making new ones. A gear row that raises an error is reported and skipped,
 * whereas an error raised by the other tables ends the whole conversion.
 */
using static Game.Data.CellFormats;
using static Game.Tools.TypeConverter;

namespace Game.Data;

public sealed partial class RawDataStorage
{
    /// <summary>A gear with any wrong cell is left out.</summary>
    public IReadOnlyDictionary<int, GearData> GetGearDatas() => MapTolerant(Rows(GearRawDatas), row => row.ID, row =>
    {
        // Worked out ahead of the record because both Tags and Elemental need it. The raw rarity
        // text goes in here, while the Rarity property is converted separately with Common as its
        // fallback.
        var tags = ToGearTags(row.Rarity, row.Tags);
        return new GearData
        {
            Id = row.ID,
            IsActive = row.IsActive,
            ActiveSkillData = row.Active_Skill_ID > 0 ? Get(Database.AllSkills, At(row.Active_Skill_ID)) : null,
            PassiveSkillData = At(row.Passive_Skill_ID) == "" ? [] : row.Passive_Skill_ID.Split(';').Select(id => Get(Database.AllSkills, ParseInt(id))).ToArray(),
            IconName = row.Asset,
            SpriteFloatName = row.AssetFloat,
            Name = row.Name,
            Description = row.Description,
            GridData = ToGrid(At(row.Grid)),
            Rarity = ToEnum(At(row.Rarity), Rarity.Common),
            AtkSpriteName = row.Atk_asset,
            SellGold = row.Sell_gold,
            SpawnTime = row.Spawn_time,
            ShowInAdReward = row.Ad_reward,
            GearPower = row.Gear_power,
            UnlockedFromChapter = row.Chapter_Unlock,
            UnlockedFromPlayerLevel = row.Is_Start,
            LayoutPoint = row.Layout_Point,
            AppearCondition = row.Appear_Condition,
            Tags = tags,
            Elemental = ToElemental(tags),
            IsThrowType = row.IsThrowType,
            IdleAimTarget = row.IdleAimTarget,
            HasRecoil = row.HasRecoil,
            DraggingOffset = ToPoint(At(row.Off_Set)),
            PressSfx = ToSound(At(row.PressSfx)),
            FlyingGearLandSfx = ToSound(At(row.FlyingGearLandSfx)),
            PlaceSfx = ToSound(At(row.PlaceSfx)),
            MergeAppearSfx = ToSound(At(row.MergeAppearSfx)),
            SupportUiOrder = row.SupportUiOrder,
            MergeAppearVfxName = row.MergeAppearVfx,
            RecycleValue = row.RecycleValue,
            IconAngleOnInfoPopup = row.IconAngleOnInfoPopup,
            SynercyDescription = row.SynercyDescription,
            SkillIconName = row.SkillIcon,
            MarkPosition = ToCell(At(row.MarkPosition)),
            SynercyPreview = row.SynercyPreview,
            IconTopPosition = ToPoint(At(row.IconTopPosition)),
            Display_Skill5Icon = row.Display_Skill5Icon,
            Display_Skill5SkillID = row.Display_Skill5SkillID,
            UpgradeID = row.UpgradeID,
            DeclaredGroupId = row.Gear_Group_ID,
            MasteryPoint = row.MasteryPoint,
            VideoPreviewPath = row.VideoPreview,
            UiIconPath = row.UiIcon,
        };
    });

    /// <summary>
    /// The sheet lies on its side: each row is one of its lines, the first cell says which, and every further cell
    /// belongs to one merge line. Ties the gears of <see cref="Database.AllGears"/> to each other.
    /// </summary>
    public IReadOnlyDictionary<int, GearMergeData> GetGearMergeDatas()
    {
        // Map raises an error when a label occurs twice. It also runs through all rows, after
        // which the row number is back at 0, so errors further down can name only the table and
        // the label handed to At.
        var lines = Map(Rows(GearMergeRawDatas), row => row.data[0], row => row.data);
        var ids = Line("ID");
        var merges = new OrderedDictionary<int, GearMergeData>();
        // Cell 0 is the label, so merge lines start at 1. The ID line alone decides how many
        // columns are read.
        for (var column = 1; column < ids.Length; column++)
        {
            var id = ParseInt(At(ids[column], "ID"));
            var gears = new List<GearData>();
            // Counts up Gear_ID_1, Gear_ID_2 and so on until a line is missing, too short or empty
            // in this column. A gap therefore ends the merge line: 101, empty, 103 gives only gear
            // 101.
            while (lines.TryGetValue($"Gear_ID_{gears.Count + 1}", out var level) && column < level.Length && level[column] != "")
                gears.Add(Get(Database.AllGears, ParseInt(At(level[column], level[0]))));

            // For gears 101, 102, 103 the middle one gets MergeFrom 101, MergeTo 103 and
            // MergeLevel 2. The ends keep whatever MergeFrom or MergeTo they had, since nothing is
            // assigned there.
            for (var i = 0; i < gears.Count; i++)
            {
                if (i + 1 < gears.Count) gears[i].MergeTo = gears[i + 1];
                if (i > 0) gears[i].MergeFrom = gears[i - 1];
                gears[i].MergeLevel = i + 1;
                gears[i].GroupId = id;
            }

            // Weights stand at the place that the id counts to, not in the merge line's own column.
            var maxCounts = Line("MaxCount");
            // With id 5 in column 2 the cells at index 5 are read. An id past the end of the line
            // leaves the weights of its gears untouched.
            if (id < maxCounts.Length)
            {
                var maxCount = short.Parse(At(maxCounts[id], "MaxCount"), CultureInfo.InvariantCulture);
                foreach (var gear in gears)
                {
                    gear.MaxWeightCount = maxCount;
                    // Parsed anew for each gear, so no two share a list. A WeightCost line that is
                    // too short gives an empty list.
                    gear.WeightData = ToWeights(Line("WeightCost").ElementAtOrDefault(id) ?? "");
                }
            }
            // Add throws on a repeated id, so two columns can't claim the same merge line.
            merges.Add(id, new GearMergeData { Id = id, Gears = gears });
        }
        return merges;

        // Only for lines that must exist; a missing Gear_ID line is looked up directly above
        // because it marks the end of the gears.
        string[] Line(string label) => lines.TryGetValue(label, out var line) ? line : throw new InvalidDataException($"The line '{label}' is missing.");
    }

    /// <summary>
    /// The key is in lower case, so "Fire" and "fire" are one tag and the later row wins, while
    /// TagName keeps the spelling of the sheet. Lookups need the lower-case form.
    /// </summary>
    public IReadOnlyDictionary<string, GearTagData> GetGearTagDatas() => MapLast(Rows(GearTagRawDatas), row => row.Tag.ToLowerInvariant(), row => new GearTagData
    {
        TagName = row.Tag,
        Show = row.Show,
        Color = ToColor(At(row.Color)),
        Name = row.Name,
    });

    /// <summary>
    /// A repeated id is reported and replaced by the later row, which keeps the earlier one's
    /// position.
    /// </summary>
    public IReadOnlyDictionary<int, KingdomBuildingData> GetKingdomBuildingDatas() => MapLast(Rows(BuildingRawDatas), row => row.Id, row => new KingdomBuildingData
    {
        Id = row.Id,
        PassiveSkillIds = ToIntsArray(At(row.Passive_Skill_ID)),
        IconName = row.Asset,
        Name = row.Name,
        Description = row.Description,
        SynercyDescription = row.SynercyDescription,
        GridData = ToGrid(At(row.Grid)),
        Rarity = ToEnum(At(row.Rarity), Rarity.Common),
        Tags = ToGearTags(row.Rarity, row.Tags),
        DraggingOffset = ToPoint(At(row.Off_Set)),
        PressSfx = row.PressSfx,
        PlaceSfx = row.PlaceSfx,
        MergeAppearVfx = row.MergeAppearVfx,
        MarkPosition = ToCell(At(row.MarkPosition)),
    });

    /// <summary>
    /// The rarity comes first and is passed on as written, so it can be matched like any other tag.
    /// </summary>
    static string[] ToGearTags(string rarity, string tags) => [rarity, .. ToTags(tags)];

    /// <summary>The first tag that names an element decides.</summary>
    static Elemental ToElemental(string[] tags)
    {
        // The match is exact and in lower case: "Rare", "ice", "fire" gives Ice, and tags without
        // an element give Physical.
        foreach (var tag in tags)
        {
            switch (tag)
            {
                case "fire": return Elemental.Fire;
                case "poison" or "plant": return Elemental.Plant;
                case "lightning" or "electric": return Elemental.Electric;
                case "ice": return Elemental.Ice;
            }
        }
        return Elemental.Physical;
    }

    /// <summary>"merge line:weight,merge line:weight"; a piece without a weight is left out.</summary>
    IReadOnlyList<WeightData> ToWeights(string text)
    {
        var weights = new List<WeightData>();
        if (text == "") return weights;

        foreach (var piece in text.Split(','))
        {
            var parts = piece.Split(':');
            if (parts.Length < 2 || !int.TryParse(parts[1], CultureInfo.InvariantCulture, out var weight))
            {
                Tell($"'{piece}' is no weight and is left out: write merge line:weight");
                continue;
            }
            // A failed parse leaves id at 0, and the weight is still added under that id: "x:5"
            // becomes 0 with weight 5.
            if (!int.TryParse(parts[0], CultureInfo.InvariantCulture, out var id)) Tell($"'{piece}' names no merge line");
            weights.Add(new(id, weight));
        }
        return weights;
    }
}
