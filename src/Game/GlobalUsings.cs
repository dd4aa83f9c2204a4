global using System.Diagnostics.CodeAnalysis;
global using System.Globalization;
global using System.Numerics;
global using R3;
global using SkiaSharp;
global using Toybox;

// The game's own namespaces, so that no file needs to name them.
global using Game;
global using Game.AFKRewardSystem;
global using Game.AssetManager;
global using Game.BattlePass;
global using Game.CodedAnimation;
global using Game.Combat;
global using Game.Combat.SkillSystem;
global using Game.Constant;
global using Game.DailyGift;
global using Game.Data;
global using Game.DialougeSystem;
global using Game.EquipmentSystem;
global using Game.EventDungeon;
global using Game.Helpers;
global using Game.Offers;
global using Game.Intro;
global using Game.MailBox;
global using Game.ProgressPointSystem;
global using Game.QuestSystem;
global using Game.SevenDayQuest;
global using Game.Shop;
global using Game.Talent;
global using Game.Testing;
global using Game.Tools;
global using _KIT;
global using _Game.Events.Imp;
global using _Game.Events.Model;
global using WendleServices;

// Short names for what the bag's grid is told by. R3 has a Unit, too.
global using GridMap = System.Collections.Generic.IReadOnlyDictionary<Game.Vector2Int, Game.Combat.IBagGridItem?>;
global using GridPlaces = System.Collections.Generic.IReadOnlyDictionary<Game.Combat.IBagGridItem, System.Collections.Generic.List<Game.Vector2Int>>;
global using Unit = Game.Combat.Unit;
